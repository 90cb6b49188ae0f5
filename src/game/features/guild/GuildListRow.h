#pragma once
#include "core/data/Long64.h"
#include "core/ui/datagrid/ColumnRow.h"

class Button;

// A guild in the list of all. The chosen row has buttons to look at the guild, and to apply to it or withdraw. A player
// who is in a guild can only look, and his own guild is lit.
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
    const Ref<BaseTextField> clickDesc_; // "applied", in place of the buttons
};
