#include "game/features/blackhouse/BlackHouseHpCounter.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/ToolTip.h"
#include "game/features/blackhouse/BlackHouseMessages.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/widgets/PriceQuestion.h"

BlackHouseHpCounter::BlackHouseHpCounter()
    : BlackHouseCounter("blackhouse_greenhp", {20, 0}),
      addHpBtn_(make<Button>("", "blackhouse_plus", "blackhouse_plus")) {
    addHpBtn_->setStyleName("blackhouseui_addHpBtn");
    addHpBtn_->clickCallBack = {this, &BlackHouseHpCounter::addHpBtnHandler};
    addHpBtn_->tipShowCallBack = {this, &BlackHouseHpCounter::addMsOver};
    addHpBtn_->tipHideCallBack = &ToolTip::hide;
    add(addHpBtn_);
}

void BlackHouseHpCounter::setLockAddHp(bool locked) {
    addHpBtn_->setDisabled(locked || count() >= HPMAX);
}

void BlackHouseHpCounter::addHpBtnHandler() {
    PriceQuestion::ask(*this, ResourceStore::getLang("blackhouse_addHP"), &BlackHouseMessages::CG_BLACK_HOUSE_ADD_HP,
                       LocalSettingKeys::BLACKHOUSE_ADDHP);
}

void BlackHouseHpCounter::addMsOver() const {
    if (!addHpBtn_->disabled())
        return ToolTip::show(ResourceStore::getLang("blackhouse_addHPTip1"));
    ToolTip::hide();
    if (count() >= HPMAX)
        ToolTip::show(ResourceStore::getLang("blackhouse_addHPTip2"));
}
