/*
 * Keeps the latest record of each counter by type and brings the screen into line with it. Both
 * setters store a record first and then call showInfo, which shows or hides buttons of the main
 * view or tells the window concerned. updateCounter also announces the change on the bus;
 * setCounters alone doesn't.
 */
#include "game/features/player/DailyCounterController.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "game/config/DailyCounterTypes.h"
#include "game/features/beauty/BeautyController.h"
#include "game/features/beauty/BeautyReceiveMapView.h"
#include "game/features/dailyquest/DailyQuestController.h"
#include "game/features/dailyquest/DailyQuestPanel.h"
#include "game/features/guildactivities/GuildPrayPanel.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/tax/TaxPanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

Ref<DailyCounterRecord> DailyCounterController::get(int type) const {
    const auto found = dailyCounters_.find(type);
    return found == dailyCounters_.end() ? nullptr : found->second;
}

int DailyCounterController::times(int type) const {
    // Both an unknown counter and a record with 0 times give 0; get tells them apart.
    const Ref<DailyCounterRecord> record = get(type);
    return record ? record->times : 0;
}

void DailyCounterController::setCounters(const std::vector<Ref<DailyCounterRecord>>& records) {
    for (const Ref<DailyCounterRecord>& record : records) {
        // Stored before showInfo, which reads the number back through times. If a type comes
        // twice, the last record stays. None of the records may be null.
        dailyCounters_[record->dataType] = record;
        showInfo(record->dataType);
    }
}

void DailyCounterController::updateCounter(const Ref<DailyCounterRecord>& record) {
    setCounters({record});
    // Sent after the store, so that a listener that asks times gets the new number.
    NotificationBus::sendNotification(NotificationIds::DAILY_UPDATE, record);
}

void DailyCounterController::showInfo(int type) const {
    const int left = times(type);

    // Types without a case are stored all the same and just have no direct effect here.
    switch (type) {
    case DailyCounterTypes::COIN_RUNE:
        if (left > 0)
            views().mainHud().showTopFunc(TopFunctionIds::COIN_RUNE);
        else
            views().mainHud().hideTopFunc(TopFunctionIds::COIN_RUNE);
        break;
    case DailyCounterTypes::LOGINBONUS:
        // Hides the button but doesn't show it, unlike COIN_RUNE, so a positive count leaves it as
        // it is.
        if (left <= 0)
            views().mainHud().hideTopFunc(TopFunctionIds::LOGINBONUS);
        break;
    case DailyCounterTypes::DAILY_QUEST_TIMES:
        views().dailyQuest.tell(&DailyQuestPanel::updateQuestTimes);
        if (left > 0)
            views().mainHud().showTopFunc(TopFunctionIds::DAILYQUEST, controllers().dailyTask().hasFinishedTarget());
        else
            views().mainHud().hideTopFunc(TopFunctionIds::DAILYQUEST);
        break;
    case DailyCounterTypes::TAX_CAN_DO_NUMBER:
    case DailyCounterTypes::TAX_INCREASE_NUM:
        views().tax.tell(&TaxPanel::onTaxCounterChange);
        break;
    case DailyCounterTypes::GUILD_PRAY_TIME:
        views().guildPray.tell(&GuildPrayPanel::updatePrayTimes);
        break;
    case DailyCounterTypes::BEAUTY_SIGN_TIMES:
        views().beautyReceive.tell(&BeautyReceiveMapView::setStateInfo);
        controllers().beauty().updateReceiveIcon();
        break;
    }
}
