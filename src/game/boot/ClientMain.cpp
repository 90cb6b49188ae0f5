/*
 * Prepares the environment on the given stage before the preloader is asked for its first files.
 */
#include "game/boot/ClientMain.h"

#include "game/boot/GamePreloader.h"
#include "game/boot/SystemEnvironment.h"
#include "mobile/MobilePlatformUtils.h"

void ClientMain::start(Stage& stage) {
    MobilePlatformUtils::checkPromoteSDK();
    SystemEnvironment::init(stage);
    GamePreloader::instance().loadConfigRes(stage);
}
