/*
 * Lists the assistant's options as check boxes in two columns. A tap sends a message with the
 * option's id, and the ticks are set from the records or single ids that callers hand in. After
 * each such change showAll brings the box for all options in line with the others.
 */
#include "game/features/settings/SettingsHelpPage.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/tab/ScrollSafeCheckBox.h"
#include "game/features/notices/SystemMessages.h"

#include <algorithm>

namespace {

constexpr int COLUMN_GAP = 40, ROW_GAP = 20;

} // namespace

SettingsHelpPage::SettingsHelpPage() : all_(make<CheckBox>(ResourceStore::getLang("setting_payCheckAll"))) {
    addFrame(*this, "setting_accountBg", "component_bg_embed");
    all_->setStyleName("SettingUI_allCheckBox");
    all_->clickCallBack = {this, [](CheckBox&) { SystemMessages::CG_CHECK_ALL(); }};
    add(all_);
    addText(*this, "SettingUI_helpTF", "setting_helpTF");
    list_ = make<ScrollList>("SettingUI_helpScrollContainer", this, false, true, true);
}

void SettingsHelpPage::buildChecks(const std::vector<AssistantCheckRecord>& checks) {
    list_->removeAll();
    boxes_.clear();
    for (size_t i = 0; i < checks.size(); ++i) {
        const Ref<CheckBox> box = make<ScrollSafeCheckBox>(checks[i].checkText, "component_btn_up7");
        box->setNormalTextColor(0xFFFFFF);
        box->setSelectedTextColor(QualityColors::YELLOW2);
        // The id travels in the box, so the lambda for the tap needs nothing from checks, which
        // may be gone by then.
        box->id = checks[i].checkId;
        box->setSelected(checks[i].checked != 0);
        box->clickCallBack = {this, [](CheckBox& tapped) { SystemMessages::CG_CHECK_FEATURE(tapped.id); }};
        // i / 2 is cut to a whole row before the cast. With boxes 200 wide and 30 high, i = 3 is
        // column 1 and row 1, at (240, 50).
        box->setPosition(i % 2 * (box->width() + COLUMN_GAP), double(i / 2) * (box->height() + ROW_GAP));
        boxes_.push_back(box);
        list_->add(box);
    }
    list_->reset();
    showAll();
}

void SettingsHelpPage::refreshChecks(const std::vector<AssistantCheckRecord>& checks) {
    // Goes by position: a record changes a tick only if the box in the same place has its id.
    // Places that only one of the lists has are left alone.
    for (size_t i = 0; i < std::min(boxes_.size(), checks.size()); ++i)
        if (boxes_[i]->id == checks[i].checkId)
            boxes_[i]->setSelected(checks[i].checked != 0);
    showAll();
}

void SettingsHelpPage::setCheck(int id, bool on) {
    for (const Ref<CheckBox>& box : boxes_)
        if (box->id == id)
            box->setSelected(on);
    showAll();
}

void SettingsHelpPage::showAll() {
    // Without boxes all_of is true, so an empty list ticks this one.
    all_->setSelected(std::ranges::all_of(boxes_, [](const Ref<CheckBox>& box) { return box->selected(); }));
}
