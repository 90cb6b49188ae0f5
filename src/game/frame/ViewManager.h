#pragma once
#include "game/frame/Single.h"

#include <vector>

class ActivityListPanel;
class ArenaHeroListPanel;
class ArenaMapView;
class AssistRoleSelectPanel;
class BattlePlaybackView;
class BattlePowerGuidePanel;
class BeautyPanel;
class BeautyReceiveMapView;
class BlackHouseMapView;
class BlessMapView;
class CampBattleMapView;
class ChargeRewardPanel;
class CityMapView;
class CoinRunePanel;
class ConvoyMapView;
class CycleActivityPanel;
class DailyQuestPanel;
class DebateMapView;
class DebateWaitView;
class DebateWencaiRankPanel;
class DeployPanel;
class DraugPanel;
class EquipEnhancePanel;
class EudemonMapView;
class EudemonPanel;
class EudemonShowPanel;
class EudemonTalentPanel;
class FashionAddWearPanel;
class FashionEnchantPanel;
class FashionStoneShopPanel;
class FateDebrisExchangePanel;
class FateHuntMapView;
class FateSlotPanel;
class FriendPanel;
class FunctionOpenPanel;
class GeneralRecruitPanel;
class GodDartMapView;
class GuildBossTimePanel;
class GuildChangeChairPanel;
class GuildCreatePanel;
class GuildFunctionPanel;
class GuildInfoEditPanel;
class GuildListPanel;
class GuildMainPanel;
class GuildPrayPanel;
class GuildSevenStarPanel;
class HegemonyCityView;
class KitsPanel;
class LandlordsPanel;
class LoadItem;
class LoginFlowView;
class MainHudView;
class MallPanel;
class MatrixFormationMapView;
class MissionListPanel;
class MoneyTreePanel;
class MysteryShopPanel;
class NoticeBoardPanel;
class NpcDialogPanel;
class NpcGroupPanel;
class OilEquipPanel;
class OilTwelveHeroPanel;
class OtherGuildPanel;
class PatchDownloadPanel;
class PetHeadStrip;
class PracticeStatePanel;
class PrivateChatPanel;
class QuestLogPanel;
class QuickMergePanel;
class RequestMailPanel;
class RoleCreationView;
class RolePanel;
class SceneBackground;
class SettingsPanel;
class SingleGoodsBuyPanel;
class SixArtsPanel;
class SkillStonePanel;
class Stage;
class StageInfoPanel;
class StageLayers;
class StageMapPanel;
class StoryPlayerView;
class TalentResearchPanel;
class TavernPanel;
class TaxPanel;
class TimeAwardPanel;
class VipPanel;
class WeaponFallDownPanel;
class WebBrowserPanel;
class WorldBossMapView;
class WorldMapView;

// The root of all that is shown: the start screen, the way from there into the game, the scene around the player, and
// the one view of every window. A view is made when it is first asked for, and stays.
//
//   views().guildList().show();
class ViewManager : public Object {
public:
    static ViewManager& instance();

    void init(Stage& stage); // once; ends at the start screen
    void show();             // back to the start screen, from wherever the player is
    void loadGame();         // the server has let the player in
    void enterMainScene();   // the player's first scene is ready to be seen
    bool isEnterGame() const { return isEnterGame_; }

    // Full-screen scenes lie above each other in a row, and the last one is shown. A scene that stands in the row
    // already comes back, and those above it go. The city, the holy city and the world map replace the whole row.
    // Battles and stories are seen to their end: any other scene that opens meanwhile waits below them.
    void changeScene(SceneBackground* scene);
    void leaveScene(SceneBackground* scene); // wherever it stands; shows what is below it, the city if there is nothing

    Ref<StageLayers> stageLayers;
    int curSceneType = -1; // SceneTypeIds::CITY ... of the last scene change; -1 before the player is anywhere

    // ---- Into the game

    Single<PatchDownloadPanel> patch;    // a download that makes later ones short
    LoginFlowView& login();              // which login it is depends on the operator's platform
    Single<RoleCreationView> createRole; // a new player's first choice
    Single<WebBrowserPanel> webBrowser;  // a page of the web inside the game

    // ---- Scenes, and the bars around them

    Single<MainHudView> mainHud; // the bars around every scene
    Single<CityMapView> city;
    Single<WorldMapView> worldMap;  // the way to other scenes
    Single<NpcGroupPanel> npcGroup; // those who stand at one spot of the city
    Single<StoryPlayerView> story;
    Single<BattlePlaybackView> battle;

    // ---- The player, and what he wears

    Single<RolePanel> role;                   // the role with its bag, and its pages
    Single<PracticeStatePanel> practiceState; // what the practice has brought so far
    Single<VipPanel> recharge;                // privileges of those who pay
    Single<CoinRunePanel> coinRune;           // coins against gold
    Single<SettingsPanel> settings;
    Single<BattlePowerGuidePanel> battlePowerGuide; // how to become stronger
    Single<TaxPanel> tax;
    Single<EquipEnhancePanel> upgrade;          // makes equipment stronger
    Single<QuickMergePanel> merge;              // makes one material of several
    Single<WeaponFallDownPanel> weaponFallDown; // divine weapons
    Single<SkillStonePanel> skillStone;
    Single<FashionAddWearPanel> fashionAddWear;
    Single<FashionEnchantPanel> fashionEnchant;
    Single<FashionStoneShopPanel> fashionStoneShop;

    // ---- Generals and formations

    Single<PetHeadStrip> petHeadStrip;  // the heads of the player's generals
    Single<GeneralRecruitPanel> tavern; // generals to be hired
    Single<TavernPanel> tavernVisit;    // the tavern itself
    Single<DeployPanel> deploy;         // who stands where in a battle
    Single<TalentResearchPanel> talentResearch;
    Single<AssistRoleSelectPanel> assistRole; // who helps to cultivate a general; nothing opens it yet
    Single<MatrixFormationMapView> formation; // the dungeon of formations

    // ---- Quests and missions

    Single<NpcDialogPanel> npcDialog;
    Single<QuestLogPanel> quest;
    Single<MissionListPanel> mission;
    Single<StageMapPanel> stageMap;   // the stages of one mission
    Single<StageInfoPanel> stageInfo; // one stage, and the way into its battle
    Single<DailyQuestPanel> dailyQuest;
    Single<FunctionOpenPanel> functionOpen; // a feature has become open

    // ---- Growth

    Single<FateSlotPanel> fateSlot;
    Single<FateHuntMapView> fateHunt; // where fates come from
    Single<FateDebrisExchangePanel> fateDebrisExchange;
    Single<DraugPanel> draug;
    Single<SixArtsPanel> sixArts;
    Single<EudemonPanel> eudemon;
    Single<EudemonShowPanel> eudemonShow; // shows every eudemon that there is
    Single<EudemonMapView> eudemonMap;    // the home of the eudemons
    Single<EudemonTalentPanel> eudemonTalent;
    Single<BeautyPanel> beautyAppoint;
    Single<BeautyReceiveMapView> beautyReceive; // the scene in which beauties are won

    // ---- Other players

    Single<FriendPanel> friends;
    Single<PrivateChatPanel> privateChat;
    Single<RequestMailPanel> requestMail; // questions that wait for an answer
    Single<GuildMainPanel> guild;         // the player's own guild
    Single<GuildListPanel> guildList;     // all guilds
    Single<GuildCreatePanel> guildCreate;
    Single<OtherGuildPanel> otherGuild;             // what everybody may see of a guild
    Single<GuildInfoEditPanel> guildInfoEdit;       // the notices of the player's guild
    Single<GuildChangeChairPanel> guildChangeChair; // chooses another leader
    Single<GuildFunctionPanel> guildFunction;       // what the members do together
    Single<GuildBossTimePanel> guildBossTime;
    Single<GuildPrayPanel> guildPray; // incense
    Single<GuildSevenStarPanel> guildSevenStar;
    Single<MoneyTreePanel> moneytree;
    Single<HegemonyCityView> hegemonyCity;

    // ---- Activities

    Single<ActivityListPanel> active; // what runs today
    Single<NoticeBoardPanel> noticeBoard;
    Single<TimeAwardPanel> timeAward;       // for time in the game
    Single<ChargeRewardPanel> chargeReward; // for the first payments
    Single<KitsPanel> kits;
    Single<CycleActivityPanel> newactivity; // activities that come back
    Single<ArenaMapView> arena;
    Single<ArenaHeroListPanel> arenaPlayerList; // the best players of the arena
    Single<WorldBossMapView> boss;
    Single<CampBattleMapView> camp;
    Single<ConvoyMapView> convoy;
    Single<OilTwelveHeroPanel> oilTwelveHero;
    Single<OilEquipPanel> oilEquip;
    Single<BlessMapView> bless;
    Single<BlackHouseMapView> blackhouseMap;
    Single<LandlordsPanel> landlords;
    Single<GodDartMapView> godDartMap;
    Single<DebateWaitView> debateWait; // before the quiz begins
    Single<DebateMapView> debate;
    Single<DebateWencaiRankPanel> debateRank;

    // ---- Shops

    Single<MallPanel> market; // the mall
    Single<MysteryShopPanel> mysteryShop;
    Single<SingleGoodsBuyPanel> singleBuy; // one kind of goods

private:
    void fileHandler(LoadItem& regions);
    void startLogin();
    void startGame();

    void raise(const Ref<SceneBackground>& scene);
    void putOnTop(const Ref<SceneBackground>& scene, bool replacesAll);
    void putBelowPlays(const Ref<SceneBackground>& scene);

    bool isEnterGame_ = false;
    std::vector<Ref<SceneBackground>> scenes_; // the row, from the bottom up
};

// Short for those who call one of them.
inline ViewManager& views() {
    return ViewManager::instance();
}
