#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/cooldowns/CdQueueBar.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/scene/CityMapView.h"
#include "game/features/scene/HeroAvatar.h"
#include "game/frame/ViewManager.h"

namespace {

// The hero practises until he moves; left alone for five minutes, he begins by himself. What he has learned is his,
// also when the link is lost.
const Walk practice("practice", [](Walker& player) {
    player.enterGame();
    player.tap("tavern");
    player.close();
    player.tap("main_qiang"); // the queues of the forge slide out over his head
    player.openFeature("toolbar_practise");
    player.see("Experience +0");
    const HeroAvatar& hero = *views().city().hero();
    if (hero.childAt(hero.childCount() - 1)->bounds().intersects(views().mainHud().cdBar().bounds()))
        throw std::runtime_error("the queues hide his figures");
    player.pass(21);
    player.see("Experience +48");
    player.picture("practising");
    player.tap("smithy");
    player.seeNoMore("Experience");
    player.pass(4);
    player.close();

    player.pass(301);
    player.see("Experience +");
    player.server.happen("tired");
    player.pass(5);
    player.see("Experience +");
    player.picture("tired");
    player.tap("townhall");
    player.seeNoMore("Experience +");
    player.close();

    const auto experience = [&] {
        return player.server.player().feature<PlayerFeature>().has(GamePropertyKeys::CURRENT_EXP);
    };
    player.openFeature("toolbar_practise");
    player.see("Experience +48");
    const int before = experience();
    player.loseLink();
    player.seeCity();
    player.wait("he has learned something", [&] { return experience() >= before + 48; });
});

} // namespace
