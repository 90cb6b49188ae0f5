#include "game/features/cooldowns/CdButton.h"

#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "game/features/cooldowns/CdQueueItem.h"
#include "game/features/cooldowns/CdQueueMessages.h"
#include "game/features/cooldowns/CooldownQueueController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/PriceQuestion.h"

namespace {

Ref<CdQueueItem> itemOf(const Ref<CdRecord>& record) { // knows the time that is left, and its price
    const Ref<CdQueueItem> item = make<CdQueueItem>();
    item->setData(record);
    return item;
}

} // namespace

CdButton::CdButton(const std::string& key, int type, const std::string& up, const std::string& down)
    : Button(ResourceStore::getLang(key), up, down), key_(key), type_(type) {}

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
    setText(busy ? ResourceStore::getLang("upgradeBtnCd", {itemOf(busy)->timeLeftText()})
                 : ResourceStore::getLang(key_));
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
