/*
 * Turns the server's answers about the ladder and the oil into calls on the windows. The ladder
 * step comes from the player's own properties, while the oil windows work out their contents
 * themselves.
 */
#include "game/features/oil/OilBattleController.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "game/config/OpcodeTable.h"
#include "game/features/oil/OilEquipPanel.h"
#include "game/features/oil/OilTwelveHeroPanel.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/role/RolePanel.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

void OilBattleController::onOilBattlePanel(int requiredLevel, const std::vector<OilEquipIconRecord>& steps) {
    if (AwaitedWindow<OpcodeTable::CG_OPEN_OIL_BATTLE_PANEL>::takeLate(views().oilTwelveHero))
        return;
    const PlayerPropertyController& player = controllers().playerProps();
    // The property counts beaten steps, so the next one is shown. With 4 beaten of 12 that is step
    // 5; with 12 beaten, isTop is true and the number is 13.
    const int passed = player.playerPropMap[GamePropertyKeys::OIL_BATTLE_LEVEL].toInt();
    const bool isTop = !steps.empty() && steps.back().id == passed;
    views().oilTwelveHero().showStep(passed + 1, isTop, player.level() < requiredLevel);
}

void OilBattleController::onOilEquipPanel(int oilId) {
    views().oilEquip().showForOil(oilId);
}

void OilBattleController::onOilEquipItem(const Ref<ItemInstanceRecord>& oiled) {
    views().oilEquip.tell(&OilEquipPanel::showOilPreview, oiled);
}

void OilBattleController::onOilEquipSuccess() {
    const bool isLate = AwaitedWindow<OpcodeTable::CG_OIL_EQUIP>::takeLate();
    views().oilEquip.close();
    // After a late answer the role window stays open, but the success is still announced.
    if (!isLate)
        views().role.close();
    FloatingNotice::showImportantTip(ResourceStore::getLang("addMonster_success"));
}
