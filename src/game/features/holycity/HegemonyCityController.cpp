/*
 * Passes the news of the city on to the views. Entering calls the city view directly, while
 * changes to its players go through tell, and the guild list is closed on its own.
 */
#include "game/features/holycity/HegemonyCityController.h"

#include "game/features/guild/GuildListPanel.h"
#include "game/features/holycity/HegemonyCityView.h"
#include "game/features/scene/SceneController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

void HegemonyCityController::enterCity(int sceneId, const std::vector<HegemonyCityPointRecord>& people) {
    // An entry for a scene that is no longer wanted ends here, before any view has changed.
    if (!controllers().scene().isStillWanted(sceneId))
        return;
    views().enterMainScene(); // the player may have left the game in this city
    // The main scene has to be entered before the city is.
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
