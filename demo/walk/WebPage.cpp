#include "demo/walk/Walk.h"

namespace {

// A page of the web opens over the start screen, and leaves it as it was.
void lookAtPage(Walker& player) {
    player.start();
    player.tap("text_login");
    player.pass(1);
    player.tap("btn_lg_lang_fbLogin");
    player.see("web_fbLogin");
    player.pass(1);
    player.picture("page");
    player.close();
    player.seeNoMore("web_fbLogin");
}

void onTablet(Walker& player) {
    player.phone = {1024, 768};
    lookAtPage(player);
}

const Walk webPage("web-page", lookAtPage, onTablet);

} // namespace
