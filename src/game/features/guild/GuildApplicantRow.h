#pragma once
#include "core/data/Long64.h"
#include "core/ui/datagrid/ColumnRow.h"

class Button;

// Somebody who wants to join the guild, with a button to let him in when he is chosen.
class GuildApplicantRow : public ColumnRow {
public:
    GuildApplicantRow();

    void setData(const Ref<DataGridRowBase>& data) override;
    void setSelected(bool selected) override;

    Callback<void(const Long64& roleId)> agreeCallBack;

private:
    void onAgree();

    const Ref<Button> agreeBtn_;
};
