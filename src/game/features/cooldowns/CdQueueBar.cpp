/*
 * Keeps up to three queues in fixed places and refreshes them from the frame process. New records
 * enter through showCdList or updateCd, both of which end in follow; that starts onFrame and tells
 * listeners of the change. onFrame then drives the items' countdowns and decides whether the bar
 * is visible at all, while slideToggle only moves it.
 */
#include "game/features/cooldowns/CdQueueBar.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/LayoutKeys.h"
#include "core/res/ResourceStore.h"
#include "game/features/cooldowns/CdQueueItem.h"
#include "game/features/cooldowns/CdQueueTypes.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "runtime/time/Tween.h"

#include <algorithm>

namespace {

constexpr double HOME = -167; // where the queues are hidden behind their sign
constexpr double OUT = 72;
constexpr double SLIDE = 0.2; // seconds

bool belongsHere(const CdRecord& record) {
    return record.id != CdQueueTypes::TYPE_TALENT; // research has a sign of its own
}

} // namespace

CdQueueBar::CdQueueBar() {
    setX(HOME);
    const StyleRecord style = ResourceStore::getStyle("cdQueueItem");
    for (int i = 0; i < MAX_INIT; ++i) {
        const auto item = make<CdQueueItem>();
        item->setPosition(style.x + i * (style.h + style.number(LayoutKeys::SPACE)), 0);
        add(item);
        items_[size_t(i)] = item;
    }
    setVisible(false);
}

void CdQueueBar::clear() {
    lastRefresh_ = 0;
    for (const Ref<CdQueueItem>& item : items_)
        item->clear();
    isShowing_ = false;
    // A slide still under way would go on moving the bar after it has been put back, so it is
    // stopped first.
    Tween::stopAll(this);
    setX(HOME);
    setVisible(false);
}

void CdQueueBar::updateCd(const Ref<CdRecord>& record) {
    if (!belongsHere(*record))
        return;
    // A queue is known by type and index together, as several queues can share a type.
    auto place = std::ranges::find_if(items_, [&](const Ref<CdQueueItem>& item) {
        return item->getTypeId() == record->id && item->getSlotIndex() == record->index;
    });
    if (place == items_.end())
        place = std::ranges::find_if(items_, [](const Ref<CdQueueItem>& item) { return item->isEmpty(); });
    // With all places taken by other queues, the record is not shown.
    if (place == items_.end())
        return;
    (*place)->setData(record);
    follow();
}

void CdQueueBar::showCdList(const std::vector<Ref<CdRecord>>& list) {
    if (list.empty())
        return;
    // The place moves on only for a record that is accepted, so skipped ones leave no gap: forge,
    // talent, forge fills the first two places. The loop takes at most as many records as there
    // are places, so it cannot run past the end.
    auto place = items_.begin();
    for (size_t i = 0; i < std::min(list.size(), items_.size()); ++i) // further queues come with their first change
        if (list[i]->showInBar && belongsHere(*list[i]))
            (*place++)->setData(list[i]);
    follow();
}

void CdQueueBar::follow() {
    lastRefresh_ = 0; // the next frame refreshes at once
    NotificationBus::addToFrameProcessList({this, &CdQueueBar::onFrame});
    NotificationBus::sendNotification(NotificationIds::LEFTQUEUE_CDCHANGE);
}

void CdQueueBar::onFrame(int now) {
    if (now - lastRefresh_ < CdQueueTypes::VIEW_ITEM_TICK_INTERNAL)
        return;
    lastRefresh_ = now;
    bool isAnyShown = false, isAnyIdle = false;
    for (const Ref<CdQueueItem>& item : items_) {
        // Set anew at each refresh, because a place may since have been given a queue of another
        // type.
        item->confirmKey = item->getTypeId() == CdQueueTypes::TYPE_EQUIP ? LocalSettingKeys::UPGRADEARM : "";
        item->updateCountdown();
        if (item->isEmpty() || !item->data()->showInBar)
            continue;
        isAnyShown = true;
        isAnyIdle |= !item->isCooling();
    }
    // Goes out at every refresh while a shown queue is not cooling, not just once when its wait
    // ends, so listeners must bear repeats.
    if (isAnyIdle)
        NotificationBus::sendNotification(NotificationIds::LEFTQUEUE_CDCHANGE);
    setVisible(isAnyShown);
}

void CdQueueBar::slideToggle() {
    isShowing_ = !isShowing_;
    Tween::to(this, SLIDE).x(isShowing_ ? OUT : HOME);
}

// Locked queues are passed over. With 90 and 40 seconds left, the second is returned; on a tie the
// earlier place wins. The item still belongs to the bar, and its record may be replaced later.
CdQueueItem* CdQueueBar::soonestEquipItem() const {
    CdQueueItem* soonest = nullptr;
    for (const Ref<CdQueueItem>& item : items_) {
        if (item->getTypeId() != CdQueueTypes::TYPE_EQUIP || item->isLocked())
            continue;
        if (!item->isCooling())
            return nullptr;
        if (!soonest || item->secondsLeft() < soonest->secondsLeft())
            soonest = item;
    }
    return soonest;
}

CdQueueItem* CdQueueBar::firstLockedItem() const {
    const auto found = std::ranges::find_if(items_, [](const Ref<CdQueueItem>& item) { return item->isLocked(); });
    return found == items_.end() ? nullptr : found->get();
}
