/*
 * Shows a count of spirits next to a button that offers one more for a price. The button is shut
 * by two independent causes, the lock and the maximum, and both setters pass through applyLimit,
 * so neither can open what the other keeps shut.
 */
#include "game/features/blackhouse/BlackHouseHpCounter.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/ToolTip.h"
#include "game/features/blackhouse/BlackHouseMessages.h"
#include "game/features/settings/LocalSettingKeys.h"

BlackHouseHpCounter::BlackHouseHpCounter()
    : BlackHouseCounter("blackhouse_greenhp", {20, 0}),
      addHpBtn_(make<Button>("", "blackhouse_plus", "blackhouse_plus")) {
    addHpBtn_->setStyleName("blackhouseui_addHpBtn");
    addHpBtn_->clickCallBack = {this, [this] { PriceQuestion::ask(*this, {this, &BlackHouseHpCounter::cupOfTea}); }};
    addHpBtn_->tipShowCallBack = {this, &BlackHouseHpCounter::addMsOver};
    addHpBtn_->tipHideCallBack = &ToolTip::hide;
    add(addHpBtn_);
}

void BlackHouseHpCounter::setLockAddHp(bool locked) {
    isLocked_ = locked;
    applyLimit();
}

void BlackHouseHpCounter::setCount(int count) {
    BlackHouseCounter::setCount(count);
    applyLimit();
}

// With HPMAX at 20, a count of 19 leaves the button open unless it is locked, and 20 shuts it even
// when it is not.
void BlackHouseHpCounter::applyLimit() {
    addHpBtn_->setDisabled(isLocked_ || count() >= HPMAX);
}

Offer BlackHouseHpCounter::cupOfTea() const {
    // Asked again here, as the offer is made apart from the press and goes by the count of that
    // moment.
    if (count() >= HPMAX)
        return Offer::none(ResourceStore::getLang("blackhouse_addHPTip2"));
    return {.question = ResourceStore::getLang("blackhouse_addHP"),
            .pay = &BlackHouseMessages::CG_BLACK_HOUSE_ADD_HP,
            .neverAskKey = LocalSettingKeys::BLACKHOUSE_ADDHP};
}

void BlackHouseHpCounter::addMsOver() const {
    if (!addHpBtn_->disabled())
        return ToolTip::show(ResourceStore::getLang("blackhouse_addHPTip1"));
    // Under the maximum the button can only be shut by the lock, and then no tip is shown.
    ToolTip::hide();
    if (count() >= HPMAX)
        ToolTip::show(ResourceStore::getLang("blackhouse_addHPTip2"));
}
