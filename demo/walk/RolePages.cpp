/*
 * One walk turns the pages of the role window: the hero's numbers, his fashion, then Zhang Fei and
 * his cultivation. Each tap relies on the page that the steps before have opened, so their order
 * matters. Only the great numbers come without a tap: they are put into the game itself.
 */
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

// The hero, all that he can do, and how he looks in a fashion; then one of his generals.
const Walk rolePages("role-pages", [](Walker& player) {
    player.enterGame();
    player.openFeature("toolbar_char");
    player.see("Bag");
    player.act([] {
        using Keys = GamePropertyKeys;
        // These go to the game's own controller and not through player.server, as texts of seven
        // digits each; the picture shows how the page holds them.
        controllers().playerProps().updateIntProps(Keys::PLAYER, {},
                                                   {{Keys::HP_MAX, "2345678"},
                                                    {Keys::STRENGTH, "1234567"},
                                                    {Keys::INTELLECT, "1234567"},
                                                    {Keys::UNIQUESKILL, "1234567"},
                                                    {Keys::PRESTIGE, "1234567"},
                                                    {Keys::PET_BATTLE_FORCE, "1234567"}});
    });
    player.picture("after-many-years");
    player.tap("role_detail");
    player.see("Initiative");
    // Those two make 10.56, so 12.50 of the 23.06 have other sources.
    player.see("23.06%"); // of criticals: 0.29 come from his sword, 10.27 from a spirit in it
    player.picture("all-properties");
    player.tap("role_sigh");
    player.seeNoMore("Initiative");

    player.swipe({700, 400}, {700, 310});
    player.pass(1);
    player.doubleTap("robe_4");
    // The robe counts as worn once slot 14:0 is on show.
    player.wait("the hero wears the robe", [&] { return player.sees("slot 14:0"); });
    player.pass(1);
    player.picture("in-the-robe-of-the-court");
    // The button changes its picture from selected to common, and by that the walk knows that the
    // tap has worked.
    player.tap("component_radioBtn_selected2");
    player.see("component_radioBtn_common2");
    player.pass(0.5);
    player.picture("robe-hidden");

    player.tap("Others");
    player.see("Zhang Fei");
    player.picture("whom-to-see");
    player.tap("Zhang Fei");
    player.see("Roar at the Bridge");
    player.picture("zhang-fei");

    player.tap("Assist");
    player.see("Cultivation");
    player.tap("Behind");
    player.picture("cultivation");
    player.tap("Fight");
    player.tap("Leave");
    player.seeCity();
});

} // namespace
