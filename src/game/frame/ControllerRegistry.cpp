#include "game/frame/ControllerRegistry.h"

#include "core/mvc/NotificationBus.h"
#include "game/boot/LoginSessionController.h"
#include "game/features/activity/ActivityController.h"
#include "game/features/arena/ArenaController.h"
#include "game/features/battle/BattleController.h"
#include "game/features/beauty/BeautyController.h"
#include "game/features/blackhouse/BlackHouseController.h"
#include "game/features/bless/BlessController.h"
#include "game/features/boss/WorldBossController.h"
#include "game/features/camp/CampBattleController.h"
#include "game/features/cd/CooldownQueueController.h"
#include "game/features/chargereward/ChargeRewardController.h"
#include "game/features/convoy/ConvoyController.h"
#include "game/features/dailyquest/DailyQuestController.h"
#include "game/features/draug/DraugController.h"
#include "game/features/eudemon/EudemonController.h"
#include "game/features/fashion/FashionController.h"
#include "game/features/fateslot/FateSlotController.h"
#include "game/features/formation/ArrayTalentController.h"
#include "game/features/formation/MatrixFormationController.h"
#include "game/features/gemStone/GemStoneController.h"
#include "game/features/generals/AssistRoleController.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/generals/PetTrainController.h"
#include "game/features/goddart/GodDartController.h"
#include "game/features/guild/GuildController.h"
#include "game/features/hegemony/HegemonyCityController.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/kits/KitBonusController.h"
#include "game/features/landlords/LandownerController.h"
#include "game/features/mission/MissionController.h"
#include "game/features/newactivity/NewActivityController.h"
#include "game/features/noticeboard/ActivityBonusController.h"
#include "game/features/oil/OilBattleController.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/PlayerBuffController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/player/StaminaPurchaseController.h"
#include "game/features/practice/IdlePracticeController.h"
#include "game/features/quest/QuestController.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/features/scene/SceneController.h"
#include "game/features/shop/MallController.h"
#include "game/features/shop/PortableShopController.h"
#include "game/features/sixarts/SixArtsController.h"
#include "game/features/social/ChatController.h"
#include "game/features/social/FriendController.h"
#include "game/features/social/PromptQueueController.h"
#include "game/features/social/SystemNoticeController.h"
#include "game/features/story/StoryScriptController.h"
#include "game/features/tavern/TavernController.h"
#include "game/features/tax/TaxLevyController.h"
#include "game/features/timereward/TimeRewardController.h"
#include "game/features/tutor/TutorialController.h"

namespace {

template <class T> T& pooled() {
    return NotificationBus::createObject<T>();
}

} // namespace

ControllerRegistry& ControllerRegistry::instance() {
    return pooled<ControllerRegistry>();
}

// clang-format off
BattleController &ControllerRegistry::battle() { return pooled<BattleController>(); }
StoryScriptController &ControllerRegistry::story() { return pooled<StoryScriptController>(); }
LoginSessionController &ControllerRegistry::player() { return pooled<LoginSessionController>(); }
SystemNoticeController &ControllerRegistry::common() { return pooled<SystemNoticeController>(); }
PlayerPropertyController &ControllerRegistry::playerProps() { return pooled<PlayerPropertyController>(); }
PetRosterController &ControllerRegistry::pet() { return pooled<PetRosterController>(); }
DailyCounterController &ControllerRegistry::dailyCounter() { return pooled<DailyCounterController>(); }
FunctionRightsController &ControllerRegistry::right() { return pooled<FunctionRightsController>(); }
StaminaPurchaseController &ControllerRegistry::phyPrice() { return pooled<StaminaPurchaseController>(); }
IdlePracticeController &ControllerRegistry::practice() { return pooled<IdlePracticeController>(); }
SceneController &ControllerRegistry::scene() { return pooled<SceneController>(); }
QuestController &ControllerRegistry::quest() { return pooled<QuestController>(); }
ChatController &ControllerRegistry::chat() { return pooled<ChatController>(); }
MissionController &ControllerRegistry::mission() { return pooled<MissionController>(); }
ItemBagController &ControllerRegistry::item() { return pooled<ItemBagController>(); }
CooldownQueueController &ControllerRegistry::cd() { return pooled<CooldownQueueController>(); }
ArrayTalentController &ControllerRegistry::arrayTalent() { return pooled<ArrayTalentController>(); }
ArenaController &ControllerRegistry::arena() { return pooled<ArenaController>(); }
PlayerBuffController &ControllerRegistry::buff() { return pooled<PlayerBuffController>(); }
FateSlotController &ControllerRegistry::fateSlot() { return pooled<FateSlotController>(); }
DailyQuestController &ControllerRegistry::dailyTask() { return pooled<DailyQuestController>(); }
ActivityController &ControllerRegistry::activity() { return pooled<ActivityController>(); }
HegemonyCityController &ControllerRegistry::hegemony() { return pooled<HegemonyCityController>(); }
ActivityBonusController &ControllerRegistry::activityBonus() { return pooled<ActivityBonusController>(); }
PetTrainController &ControllerRegistry::train() { return pooled<PetTrainController>(); }
PortableShopController &ControllerRegistry::carryShop() { return pooled<PortableShopController>(); }
MallController &ControllerRegistry::mall() { return pooled<MallController>(); }
TaxLevyController &ControllerRegistry::tax() { return pooled<TaxLevyController>(); }
FriendController &ControllerRegistry::friends() { return pooled<FriendController>(); }
WorldBossController &ControllerRegistry::boss() { return pooled<WorldBossController>(); }
CampBattleController &ControllerRegistry::camp() { return pooled<CampBattleController>(); }
PromptQueueController &ControllerRegistry::requestMail() { return pooled<PromptQueueController>(); }
ConvoyController &ControllerRegistry::convoy() { return pooled<ConvoyController>(); }
GuildController &ControllerRegistry::guild() { return pooled<GuildController>(); }
TutorialController &ControllerRegistry::tutor() { return pooled<TutorialController>(); }
TavernController &ControllerRegistry::tavern() { return pooled<TavernController>(); }
DraugController &ControllerRegistry::draug() { return pooled<DraugController>(); }
MatrixFormationController &ControllerRegistry::formation() { return pooled<MatrixFormationController>(); }
AssistRoleController &ControllerRegistry::assistRole() { return pooled<AssistRoleController>(); }
SixArtsController &ControllerRegistry::sixarts() { return pooled<SixArtsController>(); }
BlessController &ControllerRegistry::bless() { return pooled<BlessController>(); }
BlackHouseController &ControllerRegistry::blackhouse() { return pooled<BlackHouseController>(); }
BeautyController &ControllerRegistry::beauty() { return pooled<BeautyController>(); }
TimeRewardController &ControllerRegistry::timeReward() { return pooled<TimeRewardController>(); }
KitBonusController &ControllerRegistry::kits() { return pooled<KitBonusController>(); }
GemStoneController &ControllerRegistry::jewel() { return pooled<GemStoneController>(); }
FashionController &ControllerRegistry::fashion() { return pooled<FashionController>(); }
NewActivityController &ControllerRegistry::cycleActivity() { return pooled<NewActivityController>(); }
GodDartController &ControllerRegistry::godDart() { return pooled<GodDartController>(); }
ChargeRewardController &ControllerRegistry::prechargeAward() { return pooled<ChargeRewardController>(); }
LandownerController &ControllerRegistry::landowner() { return pooled<LandownerController>(); }
OilBattleController &ControllerRegistry::oil() { return pooled<OilBattleController>(); }
EudemonController &ControllerRegistry::eudemon() { return pooled<EudemonController>(); }
// clang-format on
