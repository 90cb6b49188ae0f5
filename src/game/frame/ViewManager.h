#pragma once
#include "runtime/base/Ref.h"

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
//   ViewManager::instance().guildList().show();
class ViewManager : public Object {
public:
    static ViewManager& instance();

    void init(Stage& stage); // once; ends at the start screen
    void show();             // back to the start screen, from wherever the player is
    void loadGame();         // the server has let the player in
    void enterMainScene();   // his first scene is ready to be seen
    bool isEnterGame() const { return isEnterGame_; }

    // Full-screen scenes lie above each other in a row, and the last one is shown. A scene that stands in the row
    // already comes back, and those above it go. The city, the holy city and the world map replace the whole row.
    void changeScene(SceneBackground* scene);
    void leaveScene(SceneBackground* scene); // wherever it stands; shows what is below it, the city if there is nothing

    Ref<StageLayers> stageLayers;
    int curSceneType = -1; // SceneTypeIds::CITY ... of the last scene change

    // ---- Into the game

    PatchDownloadPanel& patch();    // a download that makes later ones short
    LoginFlowView& login();         // the one that the operator's platform wants
    RoleCreationView& createRole(); // a new player's first choice
    WebBrowserPanel& webBrowser();  // a page of the web inside the game

    // ---- Scenes, and the bars around them

    MainHudView& mainHud(); // the bars around every scene
    CityMapView& city();
    WorldMapView& worldMap();  // the way to other scenes
    NpcGroupPanel& npcGroup(); // those who stand at one spot of the city
    StoryPlayerView& story();
    BattlePlaybackView& battle();

    // ---- The player, and what he wears

    RolePanel& role();                   // the role with its bag, and its pages
    PracticeStatePanel& practiceState(); // while the player is away
    VipPanel& recharge();                // privileges of those who pay
    CoinRunePanel& coinRune();           // coins against gold
    SettingsPanel& settings();
    BattlePowerGuidePanel& battlePowerGuide(); // how to become stronger
    TaxPanel& tax();
    EquipEnhancePanel& upgrade();          // makes equipment stronger
    QuickMergePanel& merge();              // makes one material of several
    WeaponFallDownPanel& weaponFallDown(); // divine weapons
    SkillStonePanel& skillStone();
    FashionAddWearPanel& fashionAddWear();
    FashionEnchantPanel& fashionEnchant();
    FashionStoneShopPanel& fashionStoneShop();

    // ---- Generals and formations

    PetHeadStrip& petHeadStrip();        // the heads of the player's generals
    GeneralRecruitPanel& tavern();       // generals to be hired
    TavernPanel& tavernVisit();          // the tavern itself
    AssistRoleSelectPanel& assistRole(); // who helps a general
    DeployPanel& deploy();               // who stands where in a battle
    TalentResearchPanel& talentResearch();
    MatrixFormationMapView& formation(); // the dungeon of formations

    // ---- Quests and missions

    NpcDialogPanel& npcDialog();
    QuestLogPanel& quest();
    MissionListPanel& mission();
    StageMapPanel& stageMap();   // the stages of one mission
    StageInfoPanel& stageInfo(); // one stage, and the way into its battle
    DailyQuestPanel& dailyQuest();
    FunctionOpenPanel& functionOpen(); // a feature has become open

    // ---- Growth

    FateSlotPanel& fateSlot();
    FateHuntMapView& fateHunt(); // where fates come from
    FateDebrisExchangePanel& fateDebrisExchange();
    DraugPanel& draug();
    SixArtsPanel& sixArts();
    EudemonPanel& eudemon();
    EudemonShowPanel& eudemonShow(); // all that there are
    EudemonMapView& eudemonMap();    // their home
    EudemonTalentPanel& eudemonTalent();
    BeautyPanel& beautyAppoint();
    BeautyReceiveMapView& beautyReceive(); // where they are won

    // ---- Other players

    FriendPanel& friends();
    PrivateChatPanel& privateChat();
    RequestMailPanel& requestMail(); // questions that wait for an answer
    GuildMainPanel& guild();         // the player's own
    GuildListPanel& guildList();     // all of them
    GuildCreatePanel& guildCreate();
    OtherGuildPanel& otherGuild();             // what everybody may see of one
    GuildInfoEditPanel& guildInfoEdit();       // its notices
    GuildChangeChairPanel& guildChangeChair(); // another leader
    GuildFunctionPanel& guildFunction();       // what it does together
    GuildBossTimePanel& guildBossTime();
    GuildPrayPanel& guildPray(); // incense
    GuildSevenStarPanel& guildSevenStar();
    MoneyTreePanel& moneytree();
    HegemonyCityView& hegemonyCity();

    // ---- Activities

    ActivityListPanel& active(); // what runs today
    NoticeBoardPanel& noticeBoard();
    TimeAwardPanel& timeAward();       // for time in the game
    ChargeRewardPanel& chargeReward(); // for the first payments
    KitsPanel& kits();
    CycleActivityPanel& newactivity(); // activities that come back
    ArenaMapView& arena();
    ArenaHeroListPanel& arenaPlayerList(); // its best players
    WorldBossMapView& boss();
    CampBattleMapView& camp();
    ConvoyMapView& convoy();
    OilTwelveHeroPanel& oilTwelveHero();
    OilEquipPanel& oilEquip();
    BlessMapView& bless();
    BlackHouseMapView& blackhouseMap();
    LandlordsPanel& landlords();
    GodDartMapView& godDartMap();
    DebateWaitView& debateWait(); // before the quiz begins
    DebateMapView& debate();
    DebateWencaiRankPanel& debateRank();

    // ---- Shops

    MallPanel& market(); // the mall
    MysteryShopPanel& mysteryShop();
    SingleGoodsBuyPanel& singleBuy(); // one kind of goods

private:
    void fileHandler(LoadItem& regions);
    void startLogin();
    void startGame();

    void putOnTop(const Ref<SceneBackground>& scene, bool replacesAll);

    bool isEnterGame_ = false;
    std::vector<Ref<SceneBackground>> scenes_; // the row, from the bottom up
};
