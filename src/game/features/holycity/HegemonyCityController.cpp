#include "game/features/holycity/HegemonyCityController.h"

#include "game/config/OpcodeTable.h"
#include "game/features/guild/GuildListPanel.h"
#include "game/features/holycity/HegemonyCityView.h"
#include "game/features/scene/SceneController.h"
#include "game/features/scene/WorldMapView.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

namespace {

// Not when the player has asked for it and turned back since: he may be in a battle by now. Where he waits on the world
// map, a battle above it changes nothing.
bool isExpected(int sceneId) {
    const bool isLate = AwaitedWindow<OpcodeTable::CG_ENTER_SCENE>::isLate(views().hegemonyCity);
    const WorldMapView* map = views().worldMap.ifMade();
    return controllers().scene().isStillWanted(sceneId) && (!isLate || (map && map->isOpen()));
}

} // namespace

void HegemonyCityController::enterCity(int sceneId, const std::vector<HegemonyCityPointRecord>& people) {
    if (!isExpected(sceneId))
        return;
    views().enterMainScene(); // the player may have left the game in this city
    views().hegemonyCity().enter(sceneId, people);
}

void HegemonyCityController::setCityPlayers(int page, const std::vector<Ref<PlayerListRowRecord>>& players) {
    views().hegemonyCity.tell(&HegemonyCityView::setPlayers, page, players);
}

void HegemonyCityController::addCityPlayer(const Ref<PlayerListRowRecord>& player) {
    views().hegemonyCity.tell(&HegemonyCityView::addPlayer, player);
}

void HegemonyCityController::removeCityPlayer(const Long64& roleId) {
    views().hegemonyCity.tell(&HegemonyCityView::removePlayer, roleId);
}

void HegemonyCityController::closeGuildList() {
    views().guildList.close();
}
