/*
 * Four walks follow the guides that teach a new player: the whole way from the first step to the
 * forge, the guides of later features, a guide started by news, and a player who skips them. Most
 * steps go through `follow`, which looks for the words of the guide before it taps what they ask
 * for, so a missing or wrong step stops at its own words. The settings for level and guides are
 * made before the player enters the game.
 */
#include "demo/server/FormationFeature.h"
#include "demo/server/RightsFeature.h"
#include "demo/server/StoryFeature.h"
#include "demo/walk/Walk.h"

namespace {

// The tracker leads to wherever the present quest goes on, so it serves as the way back after a
// battle or a talk.
constexpr const char* TRACKER = "questTrack_up";

// Does what a step asks for, once one has read it.
void follow(Walker& player, const std::string& words, const std::string& what, const std::string& picture = "") {
    // The words come first, so that nothing is tapped before its step is there. A picture is taken
    // if it has a name, after half a second.
    player.see(words);
    if (!picture.empty()) {
        player.pass(0.5);
        player.picture(picture);
    }
    player.tap(what);
}

void fight(Walker& player, const std::string& picture = "") {
    follow(player, "To battle!", "Fight", picture);
    // The outcome does not depend on playing the battle: it is skipped, and leaving it brings the
    // player back to where the guide goes on.
    player.tap("battle_txt_btn_skip_up");
    player.leaveBattle();
}

// A new hero does what the guides say and nothing else, from his first step to the forge.
const Walk guide("guide", [](Walker& player) {
    // Has to be set before the player enters, as does the wish for guides.
    player.server.firstLevel = 1;
    player.wantsGuides = true;
    player.enterGame();
    follow(player, "Go into the Town Hall", "townhall", "first-step");
    follow(player, "Governor Tao is waiting", "Governor Tao", "governor");
    follow(player, "This is his quest", "A warm welcome", "quest");
    follow(player, "Say yes", "I'll do it!", "accept");
    follow(player, "Done already", "A warm welcome", "done");
    // The same words stand for two steps: first the quest is tapped in the list, then the answer
    // that hands it in.
    follow(player, "Done already", "Gladly done!");

    follow(player, "Take the quest", "Smoke at the gate");
    follow(player, "Take the quest", "I'll do it!");
    follow(player, "always leads you on", TRACKER, "tracker");
    follow(player, "first camp", "misson_1", "first-camp");
    fight(player, "to-battle");
    follow(player, "Well fought", TRACKER, "first-victory");
    follow(player, "Your reward", "Smoke at the gate");
    follow(player, "Your reward", "Gladly done!", "reward");

    follow(player, "Heroes meet in the tavern", "build/tavern", "tavern");
    follow(player, "The innkeeper", "Innkeeper Hua", "innkeeper");
    follow(player, "Ask for brave friends", "I look for brave friends", "friends");
    follow(player, "Here is a brave one", "Guan Yu", "whom");
    follow(player, "Touch him again", "Guan Yu", "hire");
    player.pass(0.7);
    player.picture("new-feature");
    player.pass(1.5);
    player.picture("flies-to-its-place");
    // The new feature is announced first and moves to its place in the toolbar; after that the
    // circle marks it and opens it.
    player.tap("tutor_circle");
    player.see("where you want them");
    player.pass(0.5);
    player.picture("drag");
    // The walk drags nobody itself between the two texts; the next step has to come all the same.
    player.see("He fights with you");
    player.pass(0.5);
    player.picture("first-line-up");
    player.close();
    follow(player, "On with your quest", TRACKER);
    follow(player, "Take the quest", "The road to the mill");
    follow(player, "Take the quest", "I'll do it!");
    follow(player, "On with your quest", TRACKER);
    // Each victory leads to the next stage, and after the third the guide says that all is done.
    for (const char* stage : {"misson_2", "misson_3", "misson_4"}) {
        follow(player, "On to the next one", stage);
        fight(player);
    }
    follow(player, "All done", TRACKER);
    follow(player, "Your reward", "The road to the mill");
    follow(player, "Your reward", "Gladly done!");
    const StoryFeature& stories = player.server.player().feature<StoryFeature>();
    // The story needs a moment to begin. Without this wait the loop below could find nothing
    // playing and end at once.
    player.wait("the oath in the peach garden is played", [&] { return stories.isPlaying(); });
    while (stories.isPlaying()) {
        player.tapAt({480, 600});
        player.pass(1);
    }
    player.tap("tutor_circle");
    follow(player, "Choose a piece", "Village Sword", "forge");
    follow(player, "to strike", "Village Sword", "strike");
    follow(player, "Close the window", "component_close_btn_light", "stronger");
    follow(player, "On with your quest", TRACKER);
    follow(player, "Take the quest", "A blade that holds");
    // The next steps are plain taps that do not look for any words of a guide, until the reward.
    player.tap("I'll do it!");
    player.tap(TRACKER);
    player.tap("Please look at my sword");
    player.tap("A blade that holds");
    follow(player, "Your reward", "Gladly done!");

    // A new level leads him out of the hills, and he finds back to the battle that is next.
    follow(player, "Take the quest", "Embers in the hills");
    player.tap("I'll do it!");
    follow(player, "On with your quest", TRACKER, "still-talking");
    follow(player, "On to the next one", "misson_5");
    follow(player, "To battle!", "Fight");
    player.tap("battle_txt_btn_skip_up");
    player.leaveBattle();
    // The toolbar shows that he is out of the hills. From here the tracker alone has to find stage
    // 6, the one after the battle just won.
    player.see("toolbar_char");
    player.tap(TRACKER);
    player.see("misson_6");
    player.pass(0.5);
    player.picture("next-one");
    player.tap("misson_6");
    player.pass(0.5);
    player.picture("next-battle");
});

// Later features have their guides when their buttons are touched for the first time.
const Walk features("guide-features", [](Walker& player) {
    player.server.firstLevel = 5;
    player.wantsGuides = true;
    player.enterGame();
    RightsFeature& rights = player.server.player().feature<RightsFeature>();
    // Raised directly on the server, so that the next feature opens without any quests. The
    // further rises below do the same for the later features.
    rights.rise();
    player.tap("tutor_circle");
    player.pass(1);
    player.picture("training");
    follow(player, "Here your generals", "Train");
    follow(player, "training begin", "Ask the shell", "begin");
    player.pass(2);
    player.picture("keep");
    // Gives this guide up in the middle, which must not keep the later ones from starting.
    player.tap("tutor_skip");
    player.close();

    rights.rise(); // studies come last
    // Both have to be there at the same moment, as this rise brings more than one piece of news.
    player.wait("all news are there", [&] { return player.sees("tutor_circle") && player.sees("toolbar_research"); });
    player.pass(7);
    player.tap("tutor_circle");
    player.see("Choose a study");
    player.pass(1);
    player.picture("research");
    player.tap("Fish Scale");
    follow(player, "Touch it again", "Study");
    player.see("Fish Scale, level 2");
    player.picture("studied");
    player.close();

    rights.rise();
    // This guide speaks without a tap on the circle. The one for the arena waits for it.
    player.see("levy coins here");
    player.pass(1);
    player.picture("levy");
    player.close();
    player.seeNoMore("levy coins here");
    player.tap("tutor_circle");
    player.see("Dare your first rival");
    player.pass(1);
    player.picture("arena");
    player.tap("tutor_skip");
    player.close();

    // Two rises in a row, so the pause that follows is longer to let all their news go by.
    rights.rise();
    rights.rise();
    player.pass(9);
    player.tap("tutor_circle");
    follow(player, "He reads a fate", "Xu Shao", "fate");
    follow(player, "Open their bag", "fateslot_bag", "fate-bag");
    player.see("Drag a fate");
    player.pass(0.6);
    player.picture("fate-drag");
    follow(player, "Close the window", "component_close_btn_light", "fate-put");
    // The button to skip belongs to a running guide, so its absence shows that the guide has
    // ended.
    player.seeNoMore("tutor_skip");
});

// The innkeeper's news lead through three windows.
const Walk news("guide-news", [](Walker& player) {
    player.wantsGuides = true;
    player.enterGame();
    player.server.happen("news 3");
    player.tap("Go there");
    follow(player, "Here is a brave one", "Wei Yan", "whom");
    follow(player, "Touch him again", "Wei Yan");
    follow(player, "Close the window", "component_close_btn_light", "hired");
    follow(player, "Studies help", "toolbar_research", "studies");
    follow(player, "Choose a study", "Fish Scale", "study");
    follow(player, "Touch it again", "Fish Scale", "begin");
    follow(player, "Close the window", "component_close_btn_light");
    follow(player, "a place in your line", "toolbar_deploy", "line");
    player.see("where you want them");
    const FormationFeature& formation = player.server.player().feature<FormationFeature>();
    // Remembers who stood in the line before the newcomer, for the comparison at the end.
    const auto before = formation.fighters();
    player.pass(0.5);
    player.picture("drag");
    follow(player, "Close the window", "component_close_btn_light");
    player.seeNoMore("tutor_skip");
    constexpr int WEI_YAN = 21008;
    // No drag has been made by the walk here either, yet Wei Yan must have a place on the server.
    player.wait("he has a place", [&] { return formation.stands(WEI_YAN); });
    // Goes through the old line-up: the newcomer may take a free place but must not push anybody
    // out. Who stands where is not compared.
    for (const FormationFeature::Fighter& fighter : before)
        if (!formation.stands(fighter.general))
            throw std::runtime_error("a general has lost his place");
});

// Another one knows the way. He skips the guide whenever it comes back, and gets his reward all the same.
const Walk skipped("guide-skipped", [](Walker& player) {
    player.server.firstLevel = 1;
    player.wantsGuides = true;
    player.enterGame();
    player.see("Go into the Town Hall");
    player.tap("tutor_skip");
    player.seeNoMore("Go into the Town Hall");
    player.pass(0.5);
    player.picture("his-own-way");
    player.tap("smithy"); // is dark no more
    player.see("Smith Lu");
    // The server keeps a number for each quest, under a name such as "quest 100002"; a value of 2
    // counts as handed in.
    const auto hasHandedIn = [&](int quest) {
        return player.server.player().number("quest " + std::to_string(quest)) == 2;
    };
    // The guide may be back or not, so the button is tapped just when it can be seen.
    const auto skip = [&] {
        if (player.sees("tutor_skip"))
            player.tap("tutor_skip");
    };
    // At most 30 rounds. In each one he gets rid of the guide, then fights if the first stage is
    // in sight or else follows the tracker, until the server has the quest as handed in.
    for (int taps = 0; taps < 30 && !hasHandedIn(100002); ++taps) {
        skip();
        if (player.sees("misson_1")) {
            player.tap("misson_1");
            player.see("Fight");
            player.tap("Fight");
            player.tap("battle_txt_btn_skip_up");
            player.leaveBattle();
        } else {
            player.tap(TRACKER);
        }
        player.pass(2.5);
    }
    // The first walk meets the same words after its first victory and reward, so skipping has cost
    // him no progress.
    player.see("Heroes meet in the tavern");
    player.picture("first-feature");
    player.tap("tutor_skip");
    player.seeNoMore("Heroes meet in the tavern");
    player.tap("townhall");
    player.see("Governor Tao");
});

} // namespace
