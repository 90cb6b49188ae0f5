/*
 * Gives the windows, scenes and bars of the client their accessors, which all go through one
 * helper that asks NotificationBus for the single object of a type. The first call makes the view
 * and later calls find it again, so no accessor keeps a pointer or a state of its own. Only login
 * has a choice to make, between two types, and it asks the platform each time. The headers of all
 * these views are gathered here because making an object needs its complete type, while a caller
 * needs just the header of the view it uses.
 */
#include "core/mvc/NotificationBus.h"
#include "game/boot/FixedServerLoginFlow.h"
#include "game/boot/LoginFlowView.h"
#include "game/boot/PatchDownloadPanel.h"
#include "game/boot/PlatformRegistry.h"
#include "game/boot/RoleCreationView.h"
#include "game/features/WeaponFallDown/WeaponFallDownPanel.h"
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
#include "game/features/convoy/ConvoyMapView.h"
#include "game/features/dailyquest/DailyQuestPanel.h"
#include "game/features/debate/DebateMapView.h"
#include "game/features/debate/DebateWaitView.h"
#include "game/features/debate/DebateWencaiRankPanel.h"
#include "game/features/draug/DraugPanel.h"
#include "game/features/eudemon/EudemonMapView.h"
#include "game/features/eudemon/EudemonPanel.h"
#include "game/features/eudemon/EudemonShowPanel.h"
#include "game/features/eudemon/EudemonTalentPanel.h"
#include "game/features/fashion/FashionAddWearPanel.h"
#include "game/features/fashion/FashionEnchantPanel.h"
#include "game/features/fashion/FashionStoneShopPanel.h"
#include "game/features/fateslot/FateDebrisExchangePanel.h"
#include "game/features/fateslot/FateHuntMapView.h"
#include "game/features/fateslot/FateSlotPanel.h"
#include "game/features/formation/DeployPanel.h"
#include "game/features/formation/MatrixFormationMapView.h"
#include "game/features/formation/TalentResearchPanel.h"
#include "game/features/generals/AssistRoleSelectPanel.h"
#include "game/features/generals/GeneralRecruitPanel.h"
#include "game/features/generals/PetHeadStrip.h"
#include "game/features/goddart/GodDartMapView.h"
#include "game/features/guild/GuildBossTimePanel.h"
#include "game/features/guild/GuildChangeChairPanel.h"
#include "game/features/guild/GuildCreatePanel.h"
#include "game/features/guild/GuildFunctionPanel.h"
#include "game/features/guild/GuildInfoEditPanel.h"
#include "game/features/guild/GuildListPanel.h"
#include "game/features/guild/GuildMainPanel.h"
#include "game/features/guild/GuildPrayPanel.h"
#include "game/features/guild/GuildSevenStarPanel.h"
#include "game/features/guild/OtherGuildPanel.h"
#include "game/features/hegemony/HegemonyCityView.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/items/EquipEnhancePanel.h"
#include "game/features/items/QuickMergePanel.h"
#include "game/features/kits/KitsPanel.h"
#include "game/features/landlords/LandlordsPanel.h"
#include "game/features/mission/MissionListPanel.h"
#include "game/features/mission/StageInfoPanel.h"
#include "game/features/mission/StageMapPanel.h"
#include "game/features/moneytree/MoneyTreePanel.h"
#include "game/features/newactivity/CycleActivityPanel.h"
#include "game/features/noticeboard/NoticeBoardPanel.h"
#include "game/features/oil/OilEquipPanel.h"
#include "game/features/oil/OilTwelveHeroPanel.h"
#include "game/features/player/BattlePowerGuidePanel.h"
#include "game/features/player/CoinRunePanel.h"
#include "game/features/player/SettingsPanel.h"
#include "game/features/player/VipPanel.h"
#include "game/features/practice/PracticeStatePanel.h"
#include "game/features/quest/NpcDialogPanel.h"
#include "game/features/quest/QuestLogPanel.h"
#include "game/features/role/RolePanel.h"
#include "game/features/scene/CityMapView.h"
#include "game/features/scene/NpcGroupPanel.h"
#include "game/features/scene/WorldMapView.h"
#include "game/features/shop/MallPanel.h"
#include "game/features/shop/MysteryShopPanel.h"
#include "game/features/shop/SingleGoodsBuyPanel.h"
#include "game/features/sixarts/SixArtsPanel.h"
#include "game/features/skillStone/SkillStonePanel.h"
#include "game/features/social/FriendPanel.h"
#include "game/features/social/PrivateChatPanel.h"
#include "game/features/social/RequestMailPanel.h"
#include "game/features/story/StoryPlayerView.h"
#include "game/features/tavern/TavernPanel.h"
#include "game/features/tax/TaxPanel.h"
#include "game/features/timereward/TimeAwardPanel.h"
#include "game/features/tutor/FunctionOpenPanel.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/WebBrowserPanel.h"

namespace {

// The type is the whole key: no id or argument goes with it, so two accessors with the same T
// would share one object. Callers get a reference and neither test for null nor delete it.
template <class T> T& pooled() {
    return NotificationBus::createObject<T>();
}

} // namespace

// The manager comes from the same bus as its views. show() goes on using it after
// NotificationBus::clear and endViews, so neither of these may destroy it.
ViewManager& ViewManager::instance() {
    return pooled<ViewManager>();
}

// The answer is not remembered. loadGame closes whatever login this returns at that moment, so the
// platform has to give the same answer then as when the login was opened, or the wrong one of the
// two would be closed.
LoginFlowView& ViewManager::login() {
    if (PlatformRegistry::curPlatform().useGameLogin())
        return pooled<LoginFlowView>();
    // Returned as a LoginFlowView, so it must derive from that class, and whatever it does
    // differently has to be virtual there to be reached.
    return pooled<FixedServerLoginFlow>();
}

// clang-format off
PatchDownloadPanel &ViewManager::patch() { return pooled<PatchDownloadPanel>(); }
// loadGame closes this view only for a player whose isNewRole is set.
RoleCreationView &ViewManager::createRole() { return pooled<RoleCreationView>(); }
// Each scene that is raised closes the browser. A scene that is put below a running battle or
// story does not, since it never gets as far as raise.
WebBrowserPanel &ViewManager::webBrowser() { return pooled<WebBrowserPanel>(); }
// startGame and enterMainScene both call show() on it during one entry, so a repeated show() has
// to do no harm.
MainHudView &ViewManager::mainHud() { return pooled<MainHudView>(); }
// leaveScene falls back on the city when the row would become empty. With a battle alone in the
// row, the city goes below it, the size becomes 2, and the entry at index 0, the city, is raised.
CityMapView &ViewManager::city() { return pooled<CityMapView>(); }
// Since the world map replaces the row, nothing stays below it to return to, and leaving it leads
// to the city.
WorldMapView &ViewManager::worldMap() { return pooled<WorldMapView>(); }
NpcGroupPanel &ViewManager::npcGroup() { return pooled<NpcGroupPanel>(); }
// A story that opens during a battle goes above it, and the battle keeps its place in the row.
StoryPlayerView &ViewManager::story() { return pooled<StoryPlayerView>(); }
// Other scenes that open meanwhile are inserted before the first play: with city and battle in the
// row, the arena makes it city, arena, battle, and the battle stays on top.
BattlePlaybackView &ViewManager::battle() { return pooled<BattlePlaybackView>(); }
RolePanel &ViewManager::role() { return pooled<RolePanel>(); }
PracticeStatePanel &ViewManager::practiceState() { return pooled<PracticeStatePanel>(); }
// The name and the class differ: this is the VIP window, while the rewards for payments are under
// chargeReward.
VipPanel &ViewManager::recharge() { return pooled<VipPanel>(); }
CoinRunePanel &ViewManager::coinRune() { return pooled<CoinRunePanel>(); }
SettingsPanel &ViewManager::settings() { return pooled<SettingsPanel>(); }
BattlePowerGuidePanel &ViewManager::battlePowerGuide() { return pooled<BattlePowerGuidePanel>(); }
// closeAll on the panel layer does not reach this window, so raise closes it by name. Another
// window outside that layer needs a line of its own there.
TaxPanel &ViewManager::tax() { return pooled<TaxPanel>(); }
EquipEnhancePanel &ViewManager::upgrade() { return pooled<EquipEnhancePanel>(); }
QuickMergePanel &ViewManager::merge() { return pooled<QuickMergePanel>(); }
WeaponFallDownPanel &ViewManager::weaponFallDown() { return pooled<WeaponFallDownPanel>(); }
SkillStonePanel &ViewManager::skillStone() { return pooled<SkillStonePanel>(); }
// The three fashion windows are separate objects, and nothing here closes one when another opens.
FashionAddWearPanel &ViewManager::fashionAddWear() { return pooled<FashionAddWearPanel>(); }
FashionEnchantPanel &ViewManager::fashionEnchant() { return pooled<FashionEnchantPanel>(); }
FashionStoneShopPanel &ViewManager::fashionStoneShop() { return pooled<FashionStoneShopPanel>(); }
PetHeadStrip &ViewManager::petHeadStrip() { return pooled<PetHeadStrip>(); }
// Easily confused with the next one: tavern is the window for hiring, tavernVisit the TavernPanel.
// A call such as show() compiles on both, so a mix-up is seen only in the running game.
GeneralRecruitPanel &ViewManager::tavern() { return pooled<GeneralRecruitPanel>(); }
TavernPanel &ViewManager::tavernVisit() { return pooled<TavernPanel>(); }
AssistRoleSelectPanel &ViewManager::assistRole() { return pooled<AssistRoleSelectPanel>(); }
DeployPanel &ViewManager::deploy() { return pooled<DeployPanel>(); }
TalentResearchPanel &ViewManager::talentResearch() { return pooled<TalentResearchPanel>(); }
// Despite its short name this is a dungeon scene; the player's own line-up is under deploy.
MatrixFormationMapView &ViewManager::formation() { return pooled<MatrixFormationMapView>(); }
NpcDialogPanel &ViewManager::npcDialog() { return pooled<NpcDialogPanel>(); }
QuestLogPanel &ViewManager::quest() { return pooled<QuestLogPanel>(); }
// Mission list, stage map and stage info lead from one to the next, but each is an object of its
// own and has to be told separately what to show.
MissionListPanel &ViewManager::mission() { return pooled<MissionListPanel>(); }
StageMapPanel &ViewManager::stageMap() { return pooled<StageMapPanel>(); }
StageInfoPanel &ViewManager::stageInfo() { return pooled<StageInfoPanel>(); }
DailyQuestPanel &ViewManager::dailyQuest() { return pooled<DailyQuestPanel>(); }
FunctionOpenPanel &ViewManager::functionOpen() { return pooled<FunctionOpenPanel>(); }
// Asking here makes the whole panel, even to update one cell. For news that arrives while the
// player enters, that costs time for a window nobody has opened.
FateSlotPanel &ViewManager::fateSlot() { return pooled<FateSlotPanel>(); }
FateHuntMapView &ViewManager::fateHunt() { return pooled<FateHuntMapView>(); }
FateDebrisExchangePanel &ViewManager::fateDebrisExchange() { return pooled<FateDebrisExchangePanel>(); }
DraugPanel &ViewManager::draug() { return pooled<DraugPanel>(); }
SixArtsPanel &ViewManager::sixArts() { return pooled<SixArtsPanel>(); }
EudemonPanel &ViewManager::eudemon() { return pooled<EudemonPanel>(); }
EudemonShowPanel &ViewManager::eudemonShow() { return pooled<EudemonShowPanel>(); }
EudemonMapView &ViewManager::eudemonMap() { return pooled<EudemonMapView>(); }
EudemonTalentPanel &ViewManager::eudemonTalent() { return pooled<EudemonTalentPanel>(); }
// BeautyPanel is the window, and beautyReceive below is a scene, which takes a place in the row.
BeautyPanel &ViewManager::beautyAppoint() { return pooled<BeautyPanel>(); }
BeautyReceiveMapView &ViewManager::beautyReceive() { return pooled<BeautyReceiveMapView>(); }
FriendPanel &ViewManager::friends() { return pooled<FriendPanel>(); }
PrivateChatPanel &ViewManager::privateChat() { return pooled<PrivateChatPanel>(); }
RequestMailPanel &ViewManager::requestMail() { return pooled<RequestMailPanel>(); }
// The player's own guild; any other one is shown by otherGuild, a different object, so the two do
// not overwrite each other.
GuildMainPanel &ViewManager::guild() { return pooled<GuildMainPanel>(); }
GuildListPanel &ViewManager::guildList() { return pooled<GuildListPanel>(); }
GuildCreatePanel &ViewManager::guildCreate() { return pooled<GuildCreatePanel>(); }
OtherGuildPanel &ViewManager::otherGuild() { return pooled<OtherGuildPanel>(); }
// Like tax, it lies outside the panel layer and is closed by name in raise, which is why the scene
// code includes its header.
GuildInfoEditPanel &ViewManager::guildInfoEdit() { return pooled<GuildInfoEditPanel>(); }
GuildChangeChairPanel &ViewManager::guildChangeChair() { return pooled<GuildChangeChairPanel>(); }
GuildFunctionPanel &ViewManager::guildFunction() { return pooled<GuildFunctionPanel>(); }
GuildBossTimePanel &ViewManager::guildBossTime() { return pooled<GuildBossTimePanel>(); }
GuildPrayPanel &ViewManager::guildPray() { return pooled<GuildPrayPanel>(); }
GuildSevenStarPanel &ViewManager::guildSevenStar() { return pooled<GuildSevenStarPanel>(); }
MoneyTreePanel &ViewManager::moneytree() { return pooled<MoneyTreePanel>(); }
// For the id HEGEMONCITY, raise hides the separate money bar, then brings back the top bar, the
// HUD bars and the name plate.
HegemonyCityView &ViewManager::hegemonyCity() { return pooled<HegemonyCityView>(); }
// In spite of its name this returns a window and not a flag. newactivity is another class with
// another list.
ActivityListPanel &ViewManager::active() { return pooled<ActivityListPanel>(); }
NoticeBoardPanel &ViewManager::noticeBoard() { return pooled<NoticeBoardPanel>(); }
TimeAwardPanel &ViewManager::timeAward() { return pooled<TimeAwardPanel>(); }
ChargeRewardPanel &ViewManager::chargeReward() { return pooled<ChargeRewardPanel>(); }
KitsPanel &ViewManager::kits() { return pooled<KitsPanel>(); }
CycleActivityPanel &ViewManager::newactivity() { return pooled<CycleActivityPanel>(); }
ArenaMapView &ViewManager::arena() { return pooled<ArenaMapView>(); }
ArenaHeroListPanel &ViewManager::arenaPlayerList() { return pooled<ArenaHeroListPanel>(); }
// The world boss; the window about the guild's boss is guildBossTime.
WorldBossMapView &ViewManager::boss() { return pooled<WorldBossMapView>(); }
// Battle music does not make a scene a play: the id CAMP has the music without isPlay, so another
// scene may cover it at once.
CampBattleMapView &ViewManager::camp() { return pooled<CampBattleMapView>(); }
ConvoyMapView &ViewManager::convoy() { return pooled<ConvoyMapView>(); }
OilTwelveHeroPanel &ViewManager::oilTwelveHero() { return pooled<OilTwelveHeroPanel>(); }
OilEquipPanel &ViewManager::oilEquip() { return pooled<OilEquipPanel>(); }
// For the id BLESS, raise attaches the chat box to the prompt layer, where other scenes have it in
// the ui layer.
BlessMapView &ViewManager::bless() { return pooled<BlessMapView>(); }
// The frame for BLACKHOUSE is empty, yet the entry is needed: for an id without one, raise closes
// the panels, logs an error and never puts the scene on the stage.
BlackHouseMapView &ViewManager::blackhouseMap() { return pooled<BlackHouseMapView>(); }
LandlordsPanel &ViewManager::landlords() { return pooled<LandlordsPanel>(); }
GodDartMapView &ViewManager::godDartMap() { return pooled<GodDartMapView>(); }
// Neither debate id replaces the row. If the debate opens above the waiting scene, leaving it
// shows the waiting scene again, unless that one has left before.
DebateWaitView &ViewManager::debateWait() { return pooled<DebateWaitView>(); }
DebateMapView &ViewManager::debate() { return pooled<DebateMapView>(); }
DebateWencaiRankPanel &ViewManager::debateRank() { return pooled<DebateWencaiRankPanel>(); }
// Called market here, while the class and its header say mall.
MallPanel &ViewManager::market() { return pooled<MallPanel>(); }
MysteryShopPanel &ViewManager::mysteryShop() { return pooled<MysteryShopPanel>(); }
// One panel serves all goods, so a second caller meets what the first one left in it, unless the
// panel is filled anew.
SingleGoodsBuyPanel &ViewManager::singleBuy() { return pooled<SingleGoodsBuyPanel>(); }
// clang-format on
