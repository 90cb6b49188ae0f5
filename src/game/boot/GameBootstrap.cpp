/*
 * Connects the core layer to the game's settings, tips and ping through function hooks in Host,
 * then brings up the network and the views. The hooks come first, so both can already rely on
 * them.
 */
#include "game/boot/GameBootstrap.h"

#include "core/Host.h"
#include "game/features/notices/SystemMessages.h"
#include "game/features/settings/GameSettingsData.h"
#include "game/frame/NetworkFacade.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/ItemTipManager.h"

void GameBootstrap::init(Stage& stage) {
    Host::instance().getCheckOption = &GameSettingsData::isConfirmOn;
    Host::instance().setCheckOption = &GameSettingsData::setConfirm;
    Host::instance().hideItemTip = &ItemTipManager::hide;
    Host::instance().sendPing = &SystemMessages::CG_PING;
    NetworkFacade::instance().init();
    views().init(stage);
}
