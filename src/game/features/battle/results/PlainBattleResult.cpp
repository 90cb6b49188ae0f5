#include "game/features/battle/results/PlainBattleResult.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/DisplayUtil.h"

PlainBattleResult::PlainBattleResult(bool hasWon) {
    DisplayUtil::drawRect(this, StageLayers::window(), 0.6);

    const auto band = make<SkinBitmap>("alert_bg");
    band->setWidth(StageLayers::WIN_WIDTH);
    band->setY((StageLayers::WIN_HEIGHT - band->height()) / 2);
    add(band);

    const auto title = make<SkinBitmap>(hasWon ? "battle_txt_win_title" : "battle_txt_fail_title");
    title->setPosition((StageLayers::WIN_WIDTH - title->width()) / 2, band->y() + 30);
    add(title);

    const auto leave = make<Button>(ResourceStore::getLang("battle_yesBtn"));
    leave->setPosition((StageLayers::WIN_WIDTH - leave->width()) / 2, band->y() + band->height() - leave->height() - 25);
    leave->clickCallBack = [] { NotificationBus::sendNotification(NotificationIds::EXIT_BATTLE); };
    add(leave);
}
