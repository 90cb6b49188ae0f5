/*
 * Offers a list of hunt lengths and reports the chosen one by its index, not by its number. The
 * numbers have to be set before the button has any effect, and the index refers to the list given
 * last.
 */
#include "game/features/eudemon/hunt/EudemonQuickHuntPopup.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/TapVeil.h"
#include "core/ui/ddl/DropDownList.h"
#include "core/ui/txt/BaseTextField.h"

EudemonQuickHuntPopup::EudemonQuickHuntPopup() : list_(make<DropDownList>()) {
    const auto label = make<StyledLabel>("EudemonQuickYouliUI_time", "EudemonQuickYouliUI_time");
    list_->setStyleName("EudemonQuickYouliUI_list");
    list_->setFaceSkin("deploy_label");
    const auto button = make<Button>("", "eudemon_quickBtn", "eudemon_quickBtn");
    button->setStyleName("EudemonQuickYouliUI_button");
    button->clickCallBack = {this, &EudemonQuickHuntPopup::start};
    // Each part is centred by its own width, so its style and skin have to be set before this
    // loop.
    for (const Ref<DisplayObject>& part : std::initializer_list<Ref<DisplayObject>>{label, button, list_}) {
        part->setX((StageLayers::WIN_WIDTH - part->width()) / 2);
        add(part);
    }
}

void EudemonQuickHuntPopup::setData(const std::vector<int>& times) {
    // Filling the list again would put the choice back to the first entry, even if the player has
    // just picked another one.
    if (times == times_)
        return;
    if (parent()) // the player is about to choose from other numbers
        TapVeil::cover(*this);
    times_ = times;
    std::vector<std::string> labels;
    for (const int count : times)
        labels.push_back(ResourceStore::getLang("EudemonQuickYouliUI_selecttime", {count}));
    list_->setData(labels);
    list_->setSelectedIndex(0);
}

void EudemonQuickHuntPopup::start() {
    if (!times_.empty())
        startCallBack(list_->selectedIndex());
}
