#include "demo/walk/Walk.h"
#include "game/boot/PatchDownloadPanel.h"
#include "game/frame/ViewManager.h"

namespace {

// Maps for later come in one download, once. Only a command of the chat leads there.
const Walk patch("patch", [](Walker& player) {
    player.enterGame();
    player.server.behave("patch.zip", DemoManner::SLOW);
    views().patch().load();
    player.see("Downloading");
    player.picture("on-its-way");
    player.close();
    player.server.behave("patch.zip", DemoManner::GOOD);
    views().patch().load();
    player.see("Installed in");
    player.picture("installed");
    player.close();
    views().patch().load();
    player.see("This patch is installed already.");
});

} // namespace
