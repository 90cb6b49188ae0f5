/*
 * Reduces the login flow to the choice of a server. Whichever view is asked for, the server list
 * appears; confirming enters the game at once, and the connection uses the address in
 * ResourceStore, ignoring name and password.
 */
#include "game/boot/FixedServerLoginFlow.h"

#include "core/res/ResourceStore.h"
#include "game/config/PanelIds.h"
#include "game/frame/NetworkFacade.h"

void FixedServerLoginFlow::switchView(int) {
    loginUi->hideServerReturn();
    LoginFlowView::switchView(PanelIds::MOBILE_SERVER);
}

void FixedServerLoginFlow::confirmServer() {
    LoginFlowView::confirmServer();
    enterGame("1", "1"); // nobody reads these two
}

void FixedServerLoginFlow::connect(const std::string&, const std::string&, int) {
    NetworkFacade::instance().close();
    NetworkFacade::instance().connect(ResourceStore::SERVER_IP, ResourceStore::SERVER_PORTS);
}
