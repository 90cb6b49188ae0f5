#pragma once
#include "core/data/Long64.h"
#include "core/ui/datagrid/ColumnRow.h"

class Button;

// A guild in the list of all. The chosen row has buttons to look at the guild, and to apply to it or withdraw. A player
// who belongs to a guild can only look, and sees his own lit up.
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
