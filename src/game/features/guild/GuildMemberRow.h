#pragma once
#include "core/data/Long64.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/datagrid/ColumnRow.h"

// A member of the player's guild, grey while not in the game. A tap opens a menu; what it offers depends on the ranks
// of both.
class GuildMemberRow : public ColumnRow {
public:
    enum Operation { TALK = 1, BEFRIEND = 2, IMPEACH = 3, EXPEL = 4, PROMOTE = 5, DEMOTE = 6 };

    GuildMemberRow();

    void setData(const Ref<DataGridRowBase>& data) override;
    void onClick() override;

    Callback<void(const Long64& memberId, int operation)> operateCallBack;

private:
    PopupMenu::Items getMenulist() const;
};
