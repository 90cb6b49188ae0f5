#include "demo/server/ItemsFeature.h"
#include "demo/server/QuestFeature.h"
#include "demo/server/StoryFeature.h"
#include "demo/walk/Walk.h"
#include "game/features/items/BagPackIds.h"

namespace {

constexpr const char* TRACKER = "questTrack_up";

// The last stage that is open on the map, or an earlier one. Whoever has won what his quest wants is back in the city.
void fightNext(Walker& player, int stage = 9) {
    while (stage > 1 && !player.sees("misson_" + std::to_string(stage)))
        --stage;
    player.tap("misson_" + std::to_string(stage));
    player.tap("Fight");
    player.tap("battle_txt_btn_skip_up");
    player.leaveBattle();
    player.pass(1);
}

// The road of every new player: he takes a quest, finds his way, fights, and fetches his reward. The first quest he
// takes and hands in by its answers; then he finds out that the tracker leads from step to step.
const Walk quests("quests", [](Walker& player) {
    player.server.firstLevel = 1;
    player.enterGame();
    player.pass(1);
    player.picture("new");
    player.hold(TRACKER);
    player.see("Take it");
    player.picture("next-step");
    player.letGo();
    player.tap(TRACKER);
    player.see("A warm welcome");
    player.pass(0.5);
    player.picture("talk");
    player.tap("A warm welcome");
    player.see("500 coins");
    player.pass(0.5);
    player.picture("offer");
    player.tap("I'll do it!");
    player.see("questTrack_wenhao");
    player.tap("A warm welcome");
    player.tap("Gladly done!");
    player.see("1500");
    player.pass(0.7);
    player.picture("reward");

    player.tap(TRACKER);
    player.see("Village Boots");
    player.tap(TRACKER);
    player.see("questTrack_huiwenhao");
    player.pass(2);
    player.tap(TRACKER);
    player.pass(1.2);
    player.picture("on-the-way");
    player.see("misson_1");
    player.pass(1);
    player.picture("where-to-fight");
    player.tap("misson_1");
    player.see("Who waits there");
    player.pass(0.5);
    player.picture("stage");
    player.tap("Fight");
    player.see("Turban rebel");
    player.pass(3);
    player.picture("battle");
    player.see("battle_star"); // he watches it to its end
    player.pass(2);
    player.picture("victory");
    player.close();
    player.see("questTrack_wenhao");
    player.pass(0.5);
    player.picture("won");
    player.tap(TRACKER);
    player.see("Smoke at the gate");
    player.pass(0.5);
    player.picture("back");
    player.tap(TRACKER);
    player.see("Village Boots");
    player.picture("thanks");
    player.tap(TRACKER);
    player.see("2710");
    player.wait("the boots are in the bag",
                [&] { return player.server.player().feature<ItemsFeature>().count(BagPackIds::PRIM, 1050) == 1; });
    player.tap(TRACKER);
    player.see("The road to the mill");
    player.pass(0.7);
    player.picture("next-quest");
});

// The whole story of the first two cities, and through the stories that are played on the way. The player taps on
// nothing but the tracker and on those whom he can help: that makes him strong enough, and so do battles that he has
// won before. His bag is full, so that all that he finds lies in the vault.
const Walk story("quest-story", [](Walker& player) {
    player.server.firstLevel = 1;
    player.enterGame();
    ItemsFeature& items = player.server.player().feature<ItemsFeature>();
    while (!items.isFull(BagPackIds::PRIM))
        items.give(BagPackIds::PRIM, 1001);
    const auto& stories = player.server.player().feature<StoryFeature>();
    for (int quest = 100001; quest <= 100010; ++quest) {
        const auto isDone = [&] { return player.server.player().number("quest " + std::to_string(quest)) == 2; };
        int taps = 0;
        for (; taps < 60 && !isDone(); ++taps) {
            player.wait("there is a way on", [&] { // while a new feature shows itself
                return player.sees(TRACKER) || player.sees("misson_1") || stories.isPlaying();
            });
            player.pass(0.3);
            if (player.sees("Levy taxes")) // opens by itself as soon as it is possible
                player.close();
            if (player.sees("Side "))
                player.tap("Side ");
            else if (player.sees(TRACKER))
                player.tap(TRACKER);
            player.pass(2.5);
            while (stories.isPlaying()) {
                player.tapAt({480, 600});
                player.pass(1);
            }
            while (player.sees("misson_1"))
                fightNext(player, quest == 100010 ? 2 : 9);
            if (taps == 3)
                player.picture(std::to_string(quest));
        }
        player.wait("quest " + std::to_string(quest) + " is done", isDone);
        if (quest == 100006 && taps < 9)
            throw std::runtime_error("he need not grow for his name");
    }
});

// All quests in their log, and one for which the player has to grow first.
const Walk log("quest-log", [](Walker& player) {
    player.enterGame();
    player.tap("main_questPanelUp");
    player.see("Thunder over Iron Pass");
    player.see("5000 experience");
    player.see("20000 coins");
    player.see("Among the rewards: Chest of the palace");
    player.pass(0.5);
    player.picture("available");
    player.tap("Trial of the silent archer");
    player.see("greets only those");
    player.picture("trial");
    player.tap("Scribe Wen, Town Hall");
    player.tap("Trial of the silent archer");
    player.see("I'll do it!");
    player.picture("offer");
    player.tap("I'll do it!");
    player.see("questTrack_huiwenhao");
    player.tap("main_questPanelUp");
    player.see("Silent Archer (0/1)");
    player.pass(2);
    player.picture("accepted");
    player.tap("Give up");
    player.seeNoMore("Silent Archer (0/1)");
    player.see("Take it");
    player.tap("Main story");
    player.picture("folded");
    player.close();

    for (int quest = 100001; quest <= 100011; ++quest)
        player.server.player().number("quest " + std::to_string(quest)) = 2;
    player.server.player().feature<QuestFeature>().enter();
    player.tap(TRACKER);
    player.see("The northern camp");
    player.pass(0.5);
    player.picture("too-high");
});

} // namespace
