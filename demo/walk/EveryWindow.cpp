/*
 * Opens and closes windows and scenes over and over in shuffled order, and checks that they leave
 * nothing open, hold on to little memory and draw their frames in time. Two lists say how to open
 * and close each place; openAll plays one of them for many rounds, and openAndClose handles a
 * single visit. Every visit starts and ends in the city with no panel open, which is what allows
 * any order. The memory reading at the end of the file empties or refills caches first, so that
 * two readings can be compared, and the walks of an evening use it too.
 */
#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/UnpackedImages.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/SceneBackground.h"
#include "core/ui/core/StageLayers.h"
#include "demo/server/DemoPlayer.h"
#include "demo/walk/Walk.h"
#include "demo/walk/Windows.h"
#include "game/boot/PatchDownloadPanel.h"
#include "game/features/activity/ActivityListPanel.h"
#include "game/features/arena/ArenaHeroListPanel.h"
#include "game/features/arena/ArenaMapView.h"
#include "game/features/battle/BattlePlaybackView.h"
#include "game/features/beauty/BeautyPanel.h"
#include "game/features/beauty/BeautyReceiveMapView.h"
#include "game/features/blackhouse/BlackHouseMapView.h"
#include "game/features/bless/BlessMapView.h"
#include "game/features/boss/WorldBossMapView.h"
#include "game/features/camp/CampBattleMapView.h"
#include "game/features/chargereward/ChargeRewardPanel.h"
#include "game/features/chat/PrivateChatPanel.h"
#include "game/features/convoy/ConvoyMapView.h"
#include "game/features/dailyquest/DailyQuestPanel.h"
#include "game/features/debate/DebateMapView.h"
#include "game/features/debate/DebateWaitView.h"
#include "game/features/debate/DebateWencaiRankPanel.h"
#include "game/features/divineweapons/WeaponFallDownPanel.h"
#include "game/features/draug/DraugPanel.h"
#include "game/features/dungeon/MatrixFormationMapView.h"
#include "game/features/eudemon/EudemonMapView.h"
#include "game/features/eudemon/EudemonPanel.h"
#include "game/features/eudemon/EudemonShowPanel.h"
#include "game/features/eudemon/EudemonTalentPanel.h"
#include "game/features/fashion/FashionAddWearPanel.h"
#include "game/features/fashion/FashionEnchantPanel.h"
#include "game/features/fashion/FashionStoneShopPanel.h"
#include "game/features/fates/FateDebrisExchangePanel.h"
#include "game/features/fates/FateHuntMapView.h"
#include "game/features/fates/FateSlotPanel.h"
#include "game/features/formation/DeployPanel.h"
#include "game/features/friends/FriendPanel.h"
#include "game/features/generals/AssistRoleSelectPanel.h"
#include "game/features/generals/GeneralRecruitPanel.h"
#include "game/features/goddart/GodDartMapView.h"
#include "game/features/guild/GuildChangeChairPanel.h"
#include "game/features/guild/GuildCreatePanel.h"
#include "game/features/guild/GuildInfoEditPanel.h"
#include "game/features/guild/GuildListPanel.h"
#include "game/features/guild/GuildMainPanel.h"
#include "game/features/guild/OtherGuildPanel.h"
#include "game/features/guildactivities/GuildBossTimePanel.h"
#include "game/features/guildactivities/GuildFunctionPanel.h"
#include "game/features/guildactivities/GuildPrayPanel.h"
#include "game/features/guildactivities/GuildSevenStarPanel.h"
#include "game/features/guildactivities/MoneyTreePanel.h"
#include "game/features/holycity/HegemonyCityView.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/EquipEnhancePanel.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/QuickMergePanel.h"
#include "game/features/kits/KitsPanel.h"
#include "game/features/landlords/LandlordsPanel.h"
#include "game/features/mission/MissionListPanel.h"
#include "game/features/mission/StageInfoPanel.h"
#include "game/features/mission/StageMapPanel.h"
#include "game/features/newactivity/CycleActivityPanel.h"
#include "game/features/noticeboard/NoticeBoardPanel.h"
#include "game/features/notices/RequestMailPanel.h"
#include "game/features/oil/OilEquipPanel.h"
#include "game/features/oil/OilTwelveHeroPanel.h"
#include "game/features/player/BattlePowerGuidePanel.h"
#include "game/features/practice/PracticeStatePanel.h"
#include "game/features/quest/NpcDialogPanel.h"
#include "game/features/quest/QuestLogPanel.h"
#include "game/features/role/RolePanel.h"
#include "game/features/scene/CityMapView.h"
#include "game/features/scene/NpcGroupPanel.h"
#include "game/features/scene/WorldMapView.h"
#include "game/features/settings/SettingsPanel.h"
#include "game/features/shop/MallPanel.h"
#include "game/features/shop/MysteryShopPanel.h"
#include "game/features/shop/SingleGoodsBuyPanel.h"
#include "game/features/sixarts/SixArtsPanel.h"
#include "game/features/skillstones/SkillStonePanel.h"
#include "game/features/story/StoryPlayerView.h"
#include "game/features/talents/TalentResearchPanel.h"
#include "game/features/tavern/TavernPanel.h"
#include "game/features/tax/TaxPanel.h"
#include "game/features/timereward/TimeAwardPanel.h"
#include "game/features/tutor/FunctionOpenPanel.h"
#include "game/features/vip/CoinRunePanel.h"
#include "game/features/vip/VipPanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/WebBrowserPanel.h"
#include "runtime/app/MemoryUse.h"
#include "runtime/base/Numbers.h"
#include "runtime/display/Picture.h"
#include "runtime/display/PictureMemory.h"
#include "runtime/display/TextField.h"
#include "runtime/time/Tween.h"

#include <random>

namespace {

// Builds a visit from the name of a member of views(), which also becomes the name in error
// messages. Opening goes through the call name(), while closing speaks to the member itself. The
// window has to open without arguments; those that need some are written out in the list.
#define WINDOW(name)                                                                                                   \
    WindowVisit {                                                                                                      \
#name, [](Walker & player) { player.act([] { views().name().show(); }); },                                     \
                                                                                [](Walker&) { views().name.close(); }  \
    }

constexpr int SILK = 2070; // mends fashions

// The current scene may be missing during a change, or may be named before it stands on the stage.
// Waiting for the id alone would let the walk go on too early, so all three conditions must hold
// at once.
void awaitScene(Walker& player, int sceneId) {
    player.wait("scene " + std::to_string(sceneId) + " comes", [&] {
        const SceneBackground* scene = views().stageLayers->currentScene();
        return scene && scene->id == sceneId && scene->stage();
    });
}

// Serves as a journey of its own and as the first half of travel.
void openWorldMap(Walker& player) {
    player.tap("main_world");
    awaitScene(player, SceneTypeIds::WORLDMAP);
    player.pass(0.1);
}

// Takes the label to tap on the world map and the scene it leads to, and returns once that scene
// is on the stage. The way back works alike: peachgarden leads to the city.
void travel(Walker& player, const std::string& city, int sceneId) {
    openWorldMap(player);
    player.tap(city);
    awaitScene(player, sceneId);
}

// The order here means nothing, since openAll shuffles a copy. An entry must therefore open
// straight from the city, whatever was visited before, and its closing must lead back there. The
// functions run when a visit is played, so building this list at the start of the program touches
// no view.
const std::vector<WindowVisit> WINDOWS = {
    WINDOW(patch),
    WINDOW(npcGroup),
    WINDOW(role),
    WINDOW(practiceState),
    WINDOW(recharge),
    WINDOW(coinRune),
    WINDOW(settings),
    WINDOW(battlePowerGuide),
    WINDOW(tax),
    WINDOW(upgrade),
    WINDOW(merge),
    WINDOW(weaponFallDown),
    WINDOW(skillStone),
    WINDOW(fashionEnchant),
    WINDOW(fashionStoneShop),
    WINDOW(tavern),
    WINDOW(tavernVisit),
    WINDOW(deploy),
    WINDOW(talentResearch),
    WINDOW(assistRole),
    WINDOW(formation),
    WINDOW(npcDialog),
    WINDOW(quest),
    {"mission", [](Walker&) { views().mission().show(); }, [](Walker&) { views().mission.close(); }, true},
    WINDOW(stageMap),
    WINDOW(stageInfo),
    WINDOW(dailyQuest),
    WINDOW(functionOpen),
    WINDOW(fateSlot),
    WINDOW(fateHunt),
    WINDOW(fateDebrisExchange),
    WINDOW(draug),
    WINDOW(sixArts),
    WINDOW(eudemon),
    WINDOW(eudemonShow),
    WINDOW(eudemonMap),
    WINDOW(eudemonTalent),
    WINDOW(beautyAppoint),
    WINDOW(beautyReceive),
    WINDOW(friends),
    WINDOW(privateChat),
    WINDOW(requestMail),
    WINDOW(guild),
    WINDOW(guildList),
    WINDOW(guildCreate),
    WINDOW(otherGuild),
    WINDOW(guildInfoEdit),
    WINDOW(guildChangeChair),
    WINDOW(guildFunction),
    WINDOW(guildBossTime),
    WINDOW(guildPray),
    WINDOW(guildSevenStar),
    WINDOW(moneytree),
    WINDOW(active),
    WINDOW(noticeBoard),
    WINDOW(timeAward),
    WINDOW(chargeReward),
    WINDOW(kits),
    WINDOW(newactivity),
    WINDOW(arena),
    WINDOW(arenaPlayerList),
    WINDOW(boss),
    WINDOW(camp),
    WINDOW(convoy),
    WINDOW(oilTwelveHero),
    WINDOW(bless),
    WINDOW(blackhouseMap),
    WINDOW(landlords),
    WINDOW(godDartMap),
    WINDOW(debateWait),
    WINDOW(debate),
    WINDOW(debateRank),
    WINDOW(market),
    WINDOW(mysteryShop),
    WINDOW(singleBuy),
    {"fashionAddWear",
     [](Walker&) {
         // Looks the silk up anew at each visit, because its place in the bag may change.
         const auto bag = controllers().item().getBagItems(BagPackIds::PRIM);
         const auto silk = std::ranges::find(bag, SILK, [](const auto& item) { return item->templateId; });
         // Nothing opens then. The visit still goes through its closing and its checks, so it
         // counts as passed.
         if (silk == bag.end()) // he has used it up
             return;
         // Has to be set before the window is shown, which otherwise has no tapped item to go by.
         views().role().lastGridIndex = (*silk)->index; // as if he had tapped it
         views().fashionAddWear().show();
     },
     [](Walker&) { views().fashionAddWear.close(); }},
    {"oilEquip", [](Walker&) { views().oilEquip().showForOil(0); }, [](Walker&) { views().oilEquip.close(); }},
    {"webBrowser", [](Walker& player) { views().webBrowser().openPage(player.server.url("web_help")); },
     [](Walker&) { views().webBrowser.close(); }},
};

// Scenes to which others lead, with all that is loaded for them.
const std::vector<WindowVisit> JOURNEYS = {
    {"worldMap", openWorldMap, [](Walker& player) { player.close(); }, true},
    {"hegemonyCity", [](Walker& player) { travel(player, "holycity", SceneTypeIds::HEGEMONCITY); },
     [](Walker& player) { travel(player, "peachgarden", SceneTypeIds::CITY); }, true},
    {"story",
     [](Walker& player) {
         // The server starts the story, and the client follows. Without waiting for the scene, the
         // visit could close it before it has come.
         player.server.happen("story 1");
         awaitScene(player, SceneTypeIds::STROY);
     },
     [](Walker&) { views().story.close(); }, true},
    {"battle",
     [](Walker& player) {
         // Left by a notification instead of a close(), unlike the other journeys. The city must
         // be back soon after, as expectNone looks for it after a pause of 0.1.
         player.server.happen("battle");
         awaitScene(player, SceneTypeIds::BATTLE);
     },
     [](Walker&) { NotificationBus::sendNotification(NotificationIds::EXIT_BATTLE); }, true},
};

// The state between two visits: no panel open, and the city as the current scene. Having no scene
// at all counts as a failure, too. The argument opens the error message and should tell which step
// came before.
void expectNone(const std::string& after) {
    const SceneBackground* scene = views().stageLayers->currentScene();
    if (StageLayers::panel().isAnyPanelOpen() || !scene || scene->id != SceneTypeIds::CITY)
        throw std::runtime_error(after + " has left something open");
}

// Opens a window, closes it at once or a little later, and lets the server say once more what belongs to it.
void openAndClose(Walker& player, const WindowVisit& window, bool isQuick, std::mt19937& random) {
    DemoServer& server = player.server;
    // Emptied before opening, so that what is collected below belongs to this visit.
    server.talk.clear();
    window.open(player);
    // A quick visit closes the window before answers to it may have come, so they find it gone.
    // The pause after closing gives them time to arrive.
    player.pass(isQuick ? 0 : 0.3);
    window.close(player);
    player.pass(0.1);
    expectNone(window.name);
    // A copy, so that it can be shuffled and walked through even if sending adds to the server's
    // own record.
    std::vector<DemoServer::Said> news = server.talk;
    std::ranges::shuffle(news, random);
    // Messages without a body are passed over. Nothing is repeated where isCalled is set, as for
    // all journeys: what began a battle or a story could begin it again, and that would be no
    // fault of the window.
    for (const DemoServer::Said& said : news)
        if (!said.body.empty() && !window.isCalled)
            server.player().send(said.opcode, ByteWriter().writeBytes(said.body));
    player.pass(0.1);
    // The second look catches a window that opens again, or a scene that changes, because a late
    // message reached it.
    expectNone("a message for the closed " + window.name);
    AlertDialog::clearAll(); // some say what the player lacks
}

// From then on his guests sit in the tavern, and their cards grow each time that he comes.
void drinkTea(Walker& player) {
    // Played once before the rounds begin, so the guests are there from the first visit to the
    // tavern on. The walk waits for a guest by name before it closes the window, for until then
    // the tea may not be served.
    player.act([] { views().tavernVisit().show(); });
    player.tap("tavern_startBtn");
    player.see("Jiang Wei");
    views().tavernVisit.close();
}

// In an order of its own each time.
void openAll(Walker& player, std::vector<WindowVisit> windows, double mostMegabytes) {
    // The list comes by value, since it is shuffled in every round. Of the 50 rounds, the first
    // warms up, the third gives the memory to compare with, and every tenth after it is measured
    // against that.
    constexpr int ROUNDS = 50;
    std::map<std::string, std::vector<double>> times; // of the slowest frame while it was open, but for the first time
    // Longest frame since it was last set to zero, which happens before each visit. The frame
    // callback writes it while the player lets time pass.
    double longest = 0;
    player.onFrame = {&player, [&](double milliseconds) { longest = std::max(longest, milliseconds); }};
    player.enterGame();
    player.server.happen("guild 2");
    player.pass(3);
    drinkTea(player);
    // A fixed seed gives the same orders in every run, so a failure that depends on the order can
    // be played again.
    std::mt19937 random(1);
    double before = 0;
    for (int round = 0; round < ROUNDS; ++round) {
        std::ranges::shuffle(windows, random);
        for (const WindowVisit& window : windows) {
            longest = 0;
            // True in rounds 4, 9, 14 and so on up to 49, ten of the fifty.
            openAndClose(player, window, round % 5 == 4, random);
            if (round > 0)
                times[window.name].push_back(longest);
        }
        // What the server has said must not be weighed as if the windows held it.
        player.server.talk = {};
        // A movement that goes on after closing would keep the wait from ending, and could hold
        // what it moves while the memory is read.
        player.wait("no closed window moves on", [] { return !Tween::anyRunning(); });
        // Goes on to the reading in rounds 2, 12, 22, 32 and 42.
        if (round % 10 != 2)
            continue;
        const double held = heldMegabytes();
        // By now each window has been opened three times, so what is loaded once and kept is
        // already part of this figure.
        if (round == 2)
            before = held;
        // Measured against round 2 and not against the last reading, so that small losses add up.
        // With 0.3 MB allowed, 0.01 MB lost per round makes 0.4 MB by round 42 and ends the walk.
        if (held > before + mostMegabytes)
            throw std::runtime_error("the windows grow: " + numberText(held - before) + " MB");
    }
    double slowest = 0;
    for (auto& [name, each] : times) {
        std::ranges::sort(each);
        // The middle one of a window's sorted times, index 24 of 49, so a few frames held up by
        // something else do not count. The slowest of these middles is noted. No list is empty
        // here, as a name enters the map together with its first time.
        slowest = std::max(slowest, each[each.size() / 2]);
    }
    player.note("window", slowest);
}

// The last number is the growth allowed since round 2, in megabytes. Journeys may keep more than
// windows.
const LongWalk everyWindow("every-window", [](Walker& player) { openAll(player, WINDOWS, 0.3); });
// The server remembers each battle.
const LongWalk everyJourney("every-journey", [](Walker& player) { openAll(player, JOURNEYS, 1); });

} // namespace

// Reads the memory in use after bringing the caches to a like state, in millions of bytes. It
// stands outside the unnamed namespace because the evening walks call it as well. The order
// matters: the caches are emptied, then filled with the same small things each time, and the
// reading comes last. Without this, two readings would differ by whatever happened to be painted
// before them.
double heldMegabytes() {
    UnpackedImages::letGo();
    PictureMemory::makeRoom();
    { // The sizes in which pictures and letters were painted last give way to these.
        // Two small pictures scaled to 4000 by 2000 take the place of scaled ones kept from
        // earlier scenes.
        const Ref<Picture> papers[] = {make<Picture>(16, 16), make<Picture>(16, 16)};
        for (const Ref<Picture>& paper : papers)
            paper->scaled(4000, 2000, true);
        const Ref<TextField> letter = make<TextField>();
        letter->setText("i");
        // One letter at about 300 sizes, from 1 to 4 in steps of 0.01, pushes out the letter sizes
        // that the windows have used. The block ends before the reading, so the pictures and the
        // text field made here are released by then.
        for (double size = 1; size < 4; size += 0.01)
            papers[0]->draw(*letter, Matrix::scaling(size, size));
    }
    return double(MemoryUse::now().used) / 1e6;
}

// Hands out the list itself and not a copy. Whoever wants another order has to copy it first, as
// openAll does by taking its list by value.
const std::vector<WindowVisit>& WindowVisit::all() {
    return WINDOWS;
}

// Kept apart from the windows, as these lead through whole scenes and are granted more growth.
const std::vector<WindowVisit>& WindowVisit::journeys() {
    return JOURNEYS;
}
