/*
 * Switches a button between its label and a countdown. updateCd asks wait for the record that
 * holds the player up, sets text and disabled state from it, and joins the frame process only
 * while there is one and the button is on stage; tick then repeats updateCd until that no longer
 * holds.
 */
#include "game/features/cooldowns/CdButton.h"

#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "game/features/cooldowns/CdQueueItem.h"
#include "game/features/cooldowns/CooldownQueueController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/PriceQuestion.h"

namespace {

// An item that is never shown does the formatting, so the button and the queues write times alike.
std::string timeLeftOf(const Ref<CdRecord>& record) {
    const Ref<CdQueueItem> item = make<CdQueueItem>();
    item->setData(record);
    return item->timeLeftText();
}

} // namespace

CdButton::CdButton(const std::string& key, int type, const ButtonLook& look)
    : Button(ResourceStore::getLang(key), look), key_(key), type_(type) {}

// One free queue is enough to end the search: with the first cooling and the second free, the
// result is null. If none is free, the first cooling one in list order is taken, not the soonest.
Ref<CdRecord> CdButton::wait() const {
    Ref<CdRecord> busy;
    for (const Ref<CdRecord>& record : controllers().cd().cdList()) {
        if (record->id != type_)
            continue;
        if (record->isFree())
            return nullptr;
        if (!busy && record->isCooling())
            busy = record;
    }
    return busy;
}

void CdButton::updateCd() {
    const Ref<CdRecord> busy = wait();
    setText(busy ? ResourceStore::getLang("upgradeBtnCd", {timeLeftOf(busy)}) : ResourceStore::getLang(key_));
    if (const bool isOff = isPointless_ && !busy; isOff != disabled())
        setDisabled(isOff);
    if (busy && stage())
        NotificationBus::addToFrameProcessList({this, &CdButton::tick});
    else
        NotificationBus::removeFromFrameProcessList({this, &CdButton::tick});
}

void CdButton::setPointless(bool pointless) {
    isPointless_ = pointless;
    updateCd();
}

void CdButton::tick(int now) {
    // Off stage the interval is skipped, so that updateCd runs at once and takes the button out of
    // the frame process.
    if (stage() && now - lastTime_ <= CdQueueTypes::VIEW_ITEM_TICK_INTERNAL)
        return;
    lastTime_ = now;
    updateCd();
}

void CdButton::onClick() {
    const Ref<CdRecord> busy = wait();
    if (!busy || disabled())
        return Button::onClick();
    PriceQuestion::ask(
        *this, {this, [type = busy->id, index = busy->index] { return controllers().cd().endOf(type, index); }});
}
