#pragma once
#include "game/frame/Single.h"

class ActivityBonusController;
class ActivityController;
class ArenaController;
class ArrayTalentController;
class AssistRoleController;
class BattleController;
class BeautyController;
class BlackHouseController;
class BlessController;
class CampBattleController;
class ChargeRewardController;
class ChatController;
class ConvoyController;
class CooldownQueueController;
class DailyCounterController;
class DailyQuestController;
class DraugController;
class EudemonController;
class FashionController;
class FateSlotController;
class FriendController;
class FunctionRightsController;
class GemStoneController;
class GodDartController;
class GuildController;
class HegemonyCityController;
class IdlePracticeController;
class ItemBagController;
class KitBonusController;
class LandownerController;
class LoginSessionController;
class MallController;
class MatrixFormationController;
class MissionController;
class NewActivityController;
class OilBattleController;
class PetRosterController;
class PetTrainController;
class PlayerBuffController;
class PlayerPropertyController;
class PortableShopController;
class PromptQueueController;
class QuestController;
class SceneController;
class SixArtsController;
class StaminaPurchaseController;
class StoryScriptController;
class SystemNoticeController;
class TavernController;
class TaxLevyController;
class TimeRewardController;
class TutorialController;
class WorldBossController;

// The way to every feature's controller. Each is made when it is first asked for, and stays.
//
//   const int level = controllers().playerProps().level();
class ControllerRegistry : public Object {
public:
    static ControllerRegistry& instance();

    Single<BattleController> battle;              // reports, their playback and results
    Single<StoryScriptController> story;          // scripts and their playback
    Single<LoginSessionController> player;        // the login and the start of the game
    Single<SystemNoticeController> common;        // what the server has to say
    Single<PlayerPropertyController> playerProps; // the role and its properties
    Single<PetRosterController> pet;              // the player's generals
    Single<DailyCounterController> dailyCounter;  // what is left for today
    Single<FunctionRightsController> right;       // which features are open
    Single<StaminaPurchaseController> phyPrice;   // what more stamina costs
    Single<IdlePracticeController> practice;
    Single<SceneController> scene; // the city, and the way through the world
    Single<QuestController> quest;
    Single<ChatController> chat;
    Single<MissionController> mission;         // missions and their stages
    Single<ItemBagController> item;            // bags, and what is known of each kind of item
    Single<CooldownQueueController> cd;        // everything that takes time, and its queues
    Single<ArrayTalentController> arrayTalent; // formations and their talents
    Single<ArenaController> arena;
    Single<PlayerBuffController> buff;
    Single<FateSlotController> fateSlot; // fates and the hunt for them
    Single<DailyQuestController> dailyTask;
    Single<ActivityController> activity;           // the list of activities
    Single<HegemonyCityController> hegemony;       // the holy city
    Single<ActivityBonusController> activityBonus; // what the notice board gives
    Single<PetTrainController> train;              // trains generals
    Single<PortableShopController> carryShop;      // the portable shop and the mystery shop
    Single<MallController> mall;
    Single<TaxLevyController> tax;
    Single<FriendController> friends;
    Single<WorldBossController> boss; // the world boss
    Single<CampBattleController> camp;
    Single<PromptQueueController> requestMail; // questions that wait for an answer
    Single<ConvoyController> convoy;
    Single<GuildController> guild;
    Single<TutorialController> tutor;
    Single<TavernController> tavern;
    Single<DraugController> draug;
    Single<MatrixFormationController> formation; // the dungeon of formations
    Single<AssistRoleController> assistRole;
    Single<SixArtsController> sixarts;
    Single<BlessController> bless;
    Single<BlackHouseController> blackhouse;
    Single<BeautyController> beauty;
    Single<TimeRewardController> timeReward; // for time in the game
    Single<KitBonusController> kits;
    Single<GemStoneController> jewel; // the inlay of gems
    Single<FashionController> fashion;
    Single<NewActivityController> cycleActivity;
    Single<GodDartController> godDart;
    Single<ChargeRewardController> prechargeAward; // for the first payments
    Single<LandownerController> landowner;
    Single<OilBattleController> oil; // battles for oil, and the equipment that takes it
    Single<EudemonController> eudemon;
};

// Short for those who call one of them.
inline ControllerRegistry& controllers() {
    return ControllerRegistry::instance();
}
