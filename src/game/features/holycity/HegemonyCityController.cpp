#include "game/features/holycity/HegemonyCityController.h"

#include "core/config/SceneTypeIds.h"
#include "game/features/guild/GuildListPanel.h"
#include "game/features/holycity/HegemonyCityView.h"
#include "game/frame/ViewManager.h"

namespace {

HegemonyCityView& view() {
    return views().hegemonyCity();
}

} // namespace

void HegemonyCityController::enterCity(int sceneId, const std::vector<HegemonyCityPointRecord>& people) {
    if (!views().isEnterGame())
        views().enterMainScene(); // he was here when he left the game
    else if (views().curSceneType == SceneTypeIds::CITY)
        return; // he has turned back on the map meanwhile
    view().enter(sceneId, people);
}

void HegemonyCityController::setCityPlayers(int page, const std::vector<Ref<PlayerListRowRecord>>& players) {
    view().setPlayers(page, players);
}

void HegemonyCityController::addCityPlayer(const Ref<PlayerListRowRecord>& player) {
    view().addPlayer(player);
}

void HegemonyCityController::removeCityPlayer(const Long64& roleId) {
    view().removePlayer(roleId);
}

void HegemonyCityController::closeGuildList() {
    views().guildList.close();
}
