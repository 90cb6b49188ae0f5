#pragma once
#include "core/data/Long64.h"
#include "core/ui/datagrid/ColumnRow.h"

class Button;

// A guild in the list of all. The chosen one has buttons: to look at it, and to apply to it or take that back. Who
// belongs to a guild already only looks, and sees his own lit up.
class GuildListRow : public ColumnRow {
public:
    GuildListRow();

    void setData(const Ref<DataGridRowBase>& data) override;
    void setSelected(bool selected) override;

    Callback<void(int action, const Long64& guildId)> actionCallBack; // of GuildConstants

private:
    void onButton(Button& button);

    const Ref<SkinBitmap> myLight_;
    const Ref<Button> applyBtn_;
    const Ref<Button> showBtn_;
    const Ref<BaseTextField> clickDesc_; // in place of the buttons: that he has applied
};
