#pragma once
#include "core/data/Long64.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/datagrid/ColumnRow.h"

// A member of the player's guild; who is not in the game is grey. A tap tells what the player can do with him, which
// depends on what both are in the guild.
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
