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

} // namespace

GuildChangeChairDialog::GuildChangeChairDialog()
    : nobody_(make<StyledLabel>("guildchangechair_noperson", "guildchangechair_noperson")) {
    const Ref<Sprite> middle = make<Sprite>();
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
    updateList({});
}

void GuildChangeChairDialog::updateList(const std::vector<Ref<GuildMemberRecord>>& assistants) {
    boxes_->removeAll();
    memberIds_.clear();
    group_ = make<RadioGroup>();
    for (const Ref<GuildMemberRecord>& assistant : assistants) {
        const Ref<CheckBox> box =
            make<CheckBox>("", false, "component_radioBtn_selected2", "component_radioBtn_common2");
        box->fitHtml(ResourceStore::getLang("changechairto", {Html::plain(assistant->name)}));
        const int place = int(memberIds_.size());
        box->setPosition(FIRST.x + place % COLUMNS * COLUMN_STEP, FIRST.y + place / COLUMNS * ROW_STEP);
        group_->add(box);
        boxes_->add(box);
        memberIds_.push_back(assistant->memberId);
    }
    nobody_->setVisible(assistants.empty());
    const double lastRow = FIRST.y + std::max(0, int(assistants.size()) - 1) / COLUMNS * ROW_STEP;
    buttons_->setPosition(FIRST.x, lastRow + BUTTONS);
    bgImage->setHeight(buttons_->y() + buttons_->height() + 20);
    ScreenAlign::alginScreenCenter(this);
}

void GuildChangeChairDialog::onSure() {
    const int chosen = group_->selectedIndex();
    if (chosen >= 0)
        sureCallBack(memberIds_[size_t(chosen)]);
    else if (memberIds_.empty())
        close();
    else
        AlertDialog::confirm(ResourceStore::getLang("guildchangechair_noselect"));
}
