#pragma once
#include "core/data/Long64.h"
#include "core/ui/datagrid/ColumnRow.h"

class Button;

// A player who wants to join the guild. The chosen row has a button to let him in.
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
