/*
 * Lets the player pick one assistant from a grid of radio boxes and reports the choice through
 * sureCallBack. updateList rebuilds the boxes and the radio group together and then fits the
 * buttons, the background and the window's place to the number of rows. Sending the choice and
 * closing after it are left to the owner.
 */
#include "game/features/guild/GuildChangeChairDialog.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/tab/RadioGroup.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/Html.h"
#include "game/features/guild/GuildMemberRecord.h"

namespace {

constexpr int COLUMNS = 2;
constexpr double COLUMN_STEP = 360;
constexpr double ROW_STEP = 44;
constexpr Point FIRST{160, 100};
constexpr double BUTTONS = 60; // below the first row

// An assistant who can be the next chair.
class ChairCandidateBox : public CheckBox {
public:
    explicit ChairCandidateBox(const GuildMemberRecord& assistant)
        : CheckBox("", false, "component_radioBtn_selected2", "component_radioBtn_common2"),
          memberId(assistant.memberId) {
        fitHtml(ResourceStore::getLang("changechairto", {Html::plain(assistant.name)}));
    }

    // The box keeps the id itself, so onSure needs no look-up in the list of members.
    const Long64 memberId;
};

} // namespace

GuildChangeChairDialog::GuildChangeChairDialog()
    : nobody_(make<StyledLabel>("guildchangechair_noperson", "guildchangechair_noperson")) {
    const Ref<Sprite> middle = make<Sprite>();
    // Half of the width beyond the minimum goes to the left, which keeps the content in the
    // middle.
    middle->setX((StageLayers::WIN_WIDTH - StageLayers::WIN_WIDTH_MIN) / 2.0);
    middle->add(make<StyledLabel>("guildchangechair_tip", "guildchangechair_tip"));
    middle->add(nobody_);
    middle->add(boxes_);
    middle->add(buttons_);
    add(middle);
    const Ref<Button> sure = make<Button>(ResourceStore::getLang("guildcreate_sure"));
    const Ref<Button> cancel = make<Button>(ResourceStore::getLang("guildcreate_cancel"), ButtonLook::NO);
    sure->clickCallBack = {this, &GuildChangeChairDialog::onSure};
    cancel->clickCallBack = {this, &GuildChangeChairDialog::close};
    cancel->setX(COLUMN_STEP);
    buttons_->add(sure);
    buttons_->add(cancel);
    // Creates the first radio group, which onSure relies on, and lays the window out for an empty
    // list.
    updateList({});
}

void GuildChangeChairDialog::updateList(const std::vector<Ref<GuildMemberRecord>>& assistants) {
    boxes_->removeAll();
    // A fresh group forgets the old boxes and with them the old choice.
    group_ = make<RadioGroup>();
    for (const Ref<GuildMemberRecord>& assistant : assistants) {
        const Ref<ChairCandidateBox> box = make<ChairCandidateBox>(*assistant);
        // The count before adding is the index of the new box. The third box has place 2, so
        // column 0 and row 1, which puts it at 160, 144.
        const int place = boxes_->childCount();
        box->setPosition(FIRST.x + place % COLUMNS * COLUMN_STEP, FIRST.y + place / COLUMNS * ROW_STEP);
        group_->add(box);
        boxes_->add(box);
    }
    nobody_->setVisible(assistants.empty());
    // Whole-number division gives the last row. Three assistants give 2 / 2 = 1, so 144, and the
    // buttons sit at 204. An empty list counts as one row, which leaves room for the notice.
    const double lastRow = FIRST.y + std::max(0, int(assistants.size()) - 1) / COLUMNS * ROW_STEP;
    buttons_->setPosition(FIRST.x, lastRow + BUTTONS);
    bgImage->setHeight(buttons_->y() + buttons_->height() + 20);
    // Centring comes last because it follows the change of the background's height.
    ScreenAlign::alginScreenCenter(this);
}

void GuildChangeChairDialog::onSure() {
    // Without a choice, an empty list simply closes, while a list with boxes asks the player to
    // choose.
    if (const Ref<ChairCandidateBox> chosen = group_->selectedBox.as<ChairCandidateBox>())
        sureCallBack(chosen->memberId);
    else if (boxes_->childCount() == 0)
        close();
    else
        AlertDialog::confirm(ResourceStore::getLang("guildchangechair_noselect"));
}
