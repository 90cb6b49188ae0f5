/*
 * Lays out the window of the time reward: the cells with the items and the claim button, placed by
 * named styles. It holds no state of the reward itself; its owner hands in the items and the
 * button's state, and hears of a tap through awardCallBack.
 */
#include "game/features/timereward/TimeAwardPopup.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/PanelIds.h"
#include "game/widgets/PrizeCells.h"

TimeAwardPopup::TimeAwardPopup()
    : grids_(make<PrizeCells>(4, 4, 12)), boundsBtn_(make<Button>(ResourceStore::getLang("timeAward_boundsBtn"))) {
    panelId = PanelIds::TIMEAWARD;
    applyWindowStyle("timeAward", false);
    remove(tips);
    grids_->setPosition(ResourceStore::getStyle("timeAward_gridLayout").place());
    add(grids_);
    boundsBtn_->setStyleName("timeAward_boundsBtn");
    boundsBtn_->disabledColor = boundsBtn_->normalColor; // the words tell how long to wait
    // The callback is looked up at the tap, so the owner may assign it after construction.
    boundsBtn_->clickCallBack = {this, [this] { awardCallBack(); }};
    add(boundsBtn_);
}

void TimeAwardPopup::setAwards(const std::vector<Ref<ItemInstanceRecord>>& items) {
    grids_->setItems(items);
}

void TimeAwardPopup::updateButton(bool disabled, const std::string& text) {
    boundsBtn_->setDisabled(disabled);
    if (!text.empty())
        boundsBtn_->setText(text);
}
