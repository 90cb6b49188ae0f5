/*
 * Lays out the signs in a column and puts a clipped window with the queues of the forge beneath
 * them. Features change a sign through updateInfo, while changed rights and queues arrive as
 * notifications. Each of these ways ends in relayout, which decides anew which signs are there and
 * where they stand. Taps arrive as notifications too, with the id of the feature in the body, and
 * lead to a window or to the sliding queues.
 */
#include "game/features/cooldowns/LeftQueueBar.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ClosingRow.h"
#include "core/utils/DisplayUtil.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/beauty/BeautyPanel.h"
#include "game/features/cooldowns/CdQueueBar.h"
#include "game/features/cooldowns/CdQueueLinkIcon.h"
#include "game/features/landlords/LandlordsPanel.h"
#include "game/features/talents/TalentResearchPanel.h"
#include "game/frame/FeatureGate.h"
#include "game/frame/ViewManager.h"

namespace {

constexpr int ITEM_X = 3;
constexpr int ITEM_STEP = 75;
constexpr Rect QUEUES{36, 0, 3 * ITEM_STEP + 36, 72}; // where they can be seen: from the middle of their sign on

} // namespace

// The class declares items_ after the four signs, so they are made by the time the array copies
// their references. Its order here is the order on the screen.
LeftQueueBar::LeftQueueBar(CdQueueBar& queues)
    : cdBar_(&queues), qiangItem_(make<CdQueueLinkIcon>(FunctionRightIds::STRENTHEN)),
      talentItem_(make<CdQueueLinkIcon>(FunctionRightIds::TALENT)),
      beautyItem_(make<CdQueueLinkIcon>(FunctionRightIds::BEAUTY)),
      landlordItem_(make<CdQueueLinkIcon>(FunctionRightIds::LANDOWNER)), items_{qiangItem_, talentItem_, beautyItem_,
                                                                                landlordItem_} {
    NotificationBus::subscribeNotification(NotificationIds::LEFTQUEUE_LINK, {this, &LeftQueueBar::onLink});
    NotificationBus::subscribeNotification(NotificationIds::RIGHT_UPDATE, {this, &LeftQueueBar::onRight});
    NotificationBus::subscribeNotification(NotificationIds::LEFTQUEUE_CDCHANGE, {this, &LeftQueueBar::onCdChange});
    // No method but this one and clear gives the sign of research a state, so it has to be set in
    // both places.
    talentItem_->setState(CdQueueLinkIcon::CALM);
    setY(ResourceStore::getStyle("cdQueueUI").y);
    window_->setClip(QUEUES);
    // The bar is a child of the window and not of this sprite, so that the clip cuts off what has
    // not slid out yet.
    window_->add(cdBar_);
}

void LeftQueueBar::clear() {
    for (const Ref<CdQueueLinkIcon>& item : items_)
        item->clear();
    talentItem_->setState(CdQueueLinkIcon::CALM);
}

void LeftQueueBar::updateInfo(const std::string& text, int rightId, int state, const std::string& iconName) {
    if (rightId == FunctionRightIds::BEAUTY)
        beautyItem_->setState(state);
    if (rightId == FunctionRightIds::LANDOWNER) {
        landlordItem_->setState(state);
        landlordItem_->content = text;
        // An empty name keeps the picture that the sign already has, so a feature can change the
        // state and the text alone.
        if (!iconName.empty())
            landlordItem_->setIconName(iconName);
    }
    relayout();
}

void LeftQueueBar::applyAllRights() {
    relayout();
}

void LeftQueueBar::onRight(const Notification&) {
    relayout();
}

void LeftQueueBar::onCdChange() {
    qiangItem_->setState(getStrengthenState());
    relayout();
}

// Calm while a queue of the forge is free. Blue when all are busy and the player could buy another one, red when he can
// only wait.
int LeftQueueBar::getStrengthenState() const {
    // This question comes first: a queue that is still to be bought does not turn the sign blue
    // while another one is free.
    if (!cdBar_->soonestEquipItem())
        return CdQueueLinkIcon::CALM;
    return cdBar_->firstLockedItem() ? CdQueueLinkIcon::BLUE : CdQueueLinkIcon::RED;
}

void LeftQueueBar::onLink(const Notification& tap) {
    switch (tap.body.toInt()) {
    case FunctionRightIds::LANDOWNER:
        return views().landlords().toggle();
    case FunctionRightIds::BEAUTY:
        return views().beautyAppoint().toggle();
    case FunctionRightIds::TALENT:
        return views().talentResearch().toggle();
    case FunctionRightIds::STRENTHEN:
        return cdBar_->slideToggle();
    }
}

void LeftQueueBar::relayout() {
    int y = 0;
    ClosingRow row;
    for (const Ref<CdQueueLinkIcon>& item : items_) {
        // A sign that is left out takes no room, as y grows only for those that are shown. Without
        // research, the forge is at 0, the beauty at 75 and the landlord at 150.
        if (!FeatureGate::isVisable(item->type()) || item->state() == CdQueueLinkIcon::HIDDEN) {
            item->removeFromParent();
            continue;
        }
        row.move(*item, ITEM_X, y);
        DisplayUtil::addChild(this, item);
        y += ITEM_STEP;
    }
    window_->setY(qiangItem_->y());
    // The sign of the forge has a parent only if the loop has kept it, so the queues vanish
    // together with their sign. At the bottom they lie under the signs and come out from behind
    // them.
    if (qiangItem_->parent())
        DisplayUtil::addBottom(this, window_);
    else
        window_->removeFromParent();
}
