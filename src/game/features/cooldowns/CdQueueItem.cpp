/*
 * Turns one CdRecord into a picture, a tint and a countdown, and a tap into the action that fits
 * the record's state. setData only stores the record and picks pictures; time, tint, visibility
 * and the end of the wait are handled by updateCountdown, which the owner must keep calling.
 * Without a record the getters return neutral values. Offers and messages name the queue by type
 * and index, not by this item.
 */
#include "game/features/cooldowns/CdQueueItem.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"
#include "game/features/cooldowns/CdQueueMessages.h"
#include "game/features/cooldowns/CooldownQueueController.h"
#include "game/features/items/EquipEnhancePanel.h"
#include "game/features/talents/TalentResearchPanel.h"
#include "game/features/tutor/TutorConstants.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"

namespace {

std::string twoDigits(int number) {
    return (number < 10 ? "0" : "") + std::to_string(number);
}

} // namespace

CdQueueItem::CdQueueItem()
    : background(make<SkinBitmap>()), iconImage(make<SkinBitmap>()), timeField(make<BaseTextField>()) {
    timeField->setStyleName("cdQueueItemName_freeze");
    add(background);
    add(iconImage);
    add(timeField);
}

void CdQueueItem::setData(const Ref<CdRecord>& record) {
    data_ = record;
    // Clearing both flags lets the next updateCountdown measure a new total and lets onCdEnd be
    // called again for this record.
    hasCounted_ = false;
    hasEnded_ = false;
    const int type = getTypeId();
    if (type != CdQueueTypes::TYPE_EQUIP && type != CdQueueTypes::TYPE_TALENT)
        return; // a scene that shows another queue has its own pictures
    background->setBg("main_green");
    iconImage->setBg(type == CdQueueTypes::TYPE_EQUIP ? "main_qiang" : "main_qi");
}

void CdQueueItem::clear() {
    data_ = nullptr;
    timeField->setText("");
    iconImage->setBg("");
}

bool CdQueueItem::isCooling() const {
    // As talents never count as cooling here, they get no countdown text and no offer to end the
    // wait, and a tap goes on to their window.
    return data_ && data_->id != CdQueueTypes::TYPE_TALENT && data_->isCooling();
}

int CdQueueItem::secondsLeft() const {
    return data_ ? int(data_->secondsLeft()) : 0;
}

void CdQueueItem::updateCountdown() {
    setVisible(!isEmpty());
    if (isEmpty())
        return;
    // The total is taken at the first countdown after setData, so it is what was left then, not
    // the full length of a wait that had already begun.
    if (!std::exchange(hasCounted_, true))
        totalSecs_ = secondsLeft();
    const bool cooling = isCooling();
    updateTint(cooling);
    updateTimeText(cooling);
    // A record that is not cooling at its first countdown calls onCdEnd straight away. The flag is
    // set before the call, so a handler that calls updateCountdown again does not set it off
    // twice.
    if (!cooling && !std::exchange(hasEnded_, true))
        onCdEnd();
}

void CdQueueItem::updateTint(bool cooling) {
    // A lock outranks a running wait; 0 is passed when there is neither.
    ColorStateFilters::applyColor(iconImage, isLocked() ? CdQueueTypes::LOCKED_TINT
                                             : cooling  ? CdQueueTypes::COOLING_TINT
                                                        : 0);
}

void CdQueueItem::updateTimeText(bool cooling) {
    timeField->fitText(cooling ? timeLeftText() : "");
    if (background->width() > 0) // else the style of the text places it
        timeField->setX((background->width() - timeField->width()) / 2);
}

std::string CdQueueItem::timeLeftText() const {
    if (isEmpty())
        return "";
    // For 3725 seconds this gives 1 hour, 62 % 60 = 2 minutes and 5 seconds, so "01:02:05"; for 65
    // it gives "01:05". Time that has run below zero counts as 0 and reads "00:00".
    const int seconds = std::max(0, secondsLeft()), hours = seconds / 3600;
    return (hours > 0 ? twoDigits(hours) + ":" : "") + twoDigits(seconds / 60 % 60) + ":" + twoDigits(seconds % 60);
}

int CdQueueItem::quickCdCost() const {
    return data_ ? controllers().cd().costOfEnd(*data_) : 0;
}

void CdQueueItem::askQuickCd() {
    // Type, index and key are copied, so the offer still means the queue that was tapped if the
    // item is given another record meanwhile.
    PriceQuestion::ask(*this, {this, [type = getTypeId(), index = getSlotIndex(), key = confirmKey] {
                                   return controllers().cd().endOf(type, index, key);
                               }});
}

void CdQueueItem::showLongPressTip() {
    if (const int cost = quickCdCost(); !isEmpty() && cost > 0)
        ToolTip::show(ResourceStore::getLang("cd_quick_tip", {cost}));
}

void CdQueueItem::hideLongPressTip() {
    ToolTip::hide();
}

void CdQueueItem::onClick() {
    if (isEmpty())
        return;
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP, TutorConstants::UPGRADE_LIST);
    // The lock is tested before the wait, so a locked queue is always opened first, whatever its
    // countdown says.
    if (isLocked())
        return PriceQuestion::pay(
            {.pay = [type = getTypeId(), index = getSlotIndex()] { CdQueueMessages::CG_OPEN_CD(type, index); },
             .subject = {getTypeId(), getSlotIndex()},
             .costsMoney = false});
    if (isCooling())
        return askQuickCd();
    // Reached only when the queue is open and not cooling. Types other than these two do nothing
    // here.
    if (getTypeId() == CdQueueTypes::TYPE_EQUIP)
        views().upgrade().show();
    else if (getTypeId() == CdQueueTypes::TYPE_TALENT)
        views().talentResearch().show();
}
