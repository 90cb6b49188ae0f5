#include "game/boot/GameBootstrap.h"

#include "game/frame/NetworkFacade.h"
#include "game/frame/ViewManager.h"

void GameBootstrap::init(Stage &stage) {
    NetworkFacade::instance().init();
    ViewManager::instance().init(stage);
}
