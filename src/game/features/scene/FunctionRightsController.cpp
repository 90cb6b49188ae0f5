/*
 * Keeps the rights of the player as bits and spreads their changes over the main screen. The full
 * set makes the three bars of the HUD apply everything anew, while a single new right is applied
 * piece by piece, announced on the bus and shown by the tutorial. Beside the rights stand the
 * starting records of the top functions, which clear() rebuilds from a constant table.
 */
#include "game/features/scene/FunctionRightsController.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "game/features/activity/ActivityListPanel.h"
#include "game/features/cooldowns/LeftQueueBar.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/MainToolBar.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/hud/TopFunctionPanel.h"
#include "game/features/tutor/TutorialController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

namespace {

// Holds keys instead of texts, so that the table can be constexpr; clear() looks the texts up.
struct Template {
    int id;
    const char* icon;
    const char* descKey;
    bool shown = true; // false where the feature says when
    const char* labelKey = "";
};

constexpr Template TEMPLATES[] = {
    {TopFunctionIds::COIN_RUNE, "rune", "top_coin_rune", false},
    {TopFunctionIds::ARENA, "arena", "top_arena"},
    {TopFunctionIds::CONVOY, "convoy", "top_convoy", true, "top_convoyEffect"},
    {TopFunctionIds::ACTIVITY, "active", ""},
    {TopFunctionIds::DAILYQUEST, "dailyquest", "top_dailyQuest", false},
    {TopFunctionIds::ARENA_BONUS, TopFunctionIds::IMG_BONUS, "top_arena_bonus", false},
    {TopFunctionIds::TAVERN, "tavern", "tavernPanelTitle"},
    {TopFunctionIds::DRAUG, "draug", "draugPanelTitle"},
    {TopFunctionIds::DESTORY_DEPLOY, TopFunctionIds::IMG_DESTORY_DEPLOY, "matrix_destoryMatrixTitle"},
    {TopFunctionIds::BLESS, "bless", "bless_title"},
    {TopFunctionIds::BLACKHOUSE, "blackhouse", "blackhouse_title"},
    {TopFunctionIds::SKILLSTONE, "weaponskill", "SkillStone"},
    {TopFunctionIds::BEAUTY_RECEIVE, TopFunctionIds::IMG_BEAUTY_RECEIVE, "beauty_receive"},
    {TopFunctionIds::WEAPON_FALLDOWN, "weaponfalldown", "weaponFallDown_viewTitle"},
    {TopFunctionIds::LANDLORDS, "landlords", "landlords_viewtitle"},
    {TopFunctionIds::TWELVEHERO, "twelvehero", "twelveHero_viewTitle"},
    {TopFunctionIds::EUDEMON, "eudemon", "top_eudemon"},
};

std::string textOf(const char* key) {
    // An empty key means no text and is not looked up.
    return *key ? ResourceStore::getLang(key) : "";
}

} // namespace

// Runs from init() too. The board changes the records it gets, so new ones are made here to bring
// back the starting state; whoever still holds an old record no longer shares it with this map.
void FunctionRightsController::clear() {
    rightFlags = BitSet(FunctionRightIds::_SIZE);
    topFun_.clear();
    for (const Template& known : TEMPLATES) {
        const auto data =
            make<TopFunctionButtonData>(known.id, known.icon, textOf(known.descKey), textOf(known.labelKey));
        data->shown = known.shown;
        topFun_[known.id] = data;
    }
}

// Hands out the stored record itself, or null for an id that TEMPLATES does not list.
Ref<TopFunctionButtonData> FunctionRightsController::getTopFuncTemplate(int topFuncId) const {
    const auto found = topFun_.find(topFuncId);
    return found == topFun_.end() ? nullptr : found->second;
}

// Sends no RIGHT_UPDATE, unlike openRight(); only the bars are told.
void FunctionRightsController::setRights(ByteView bytes) {
    rightFlags.setBytes(bytes);
    MainHudView& hud = views().mainHud();
    hud.toolBar().applyAllRights();
    hud.leftBar().applyAllRights();
    hud.topBar().applyAllRights();
}

void FunctionRightsController::openRight(int rightId) {
    // The bit comes first, so that whoever is told below and asks for the right finds it open.
    rightFlags.set(rightId);
    views().mainHud().toolBar().applyRight(rightId);
    views().mainHud().topBar().applyRight(rightId);
    NotificationBus::sendNotification(NotificationIds::RIGHT_UPDATE, rightId);
    views().active.tell(&ActivityListPanel::applyRight, rightId);
    controllers().tutor().showFunctionOpen(rightId);
}
