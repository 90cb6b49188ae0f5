#pragma once
#include "runtime/base/Ref.h"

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
//   const int level = ControllerRegistry::instance().playerProps().level();
class ControllerRegistry : public Object {
public:
    static ControllerRegistry& instance();

    BattleController& battle();              // reports, their playback and results
    StoryScriptController& story();          // scripts and their playback
    LoginSessionController& player();        // the login and the start of the game
    SystemNoticeController& common();        // what the server has to say
    PlayerPropertyController& playerProps(); // the role and its properties
    PetRosterController& pet();              // the player's generals
    DailyCounterController& dailyCounter();  // what is left for today
    FunctionRightsController& right();       // which features are open
    StaminaPurchaseController& phyPrice();   // what more stamina costs
    IdlePracticeController& practice();
    SceneController& scene(); // the city, and the way through the world
    QuestController& quest();
    ChatController& chat();
    MissionController& mission();         // missions and their stages
    ItemBagController& item();            // bags, and what is known of each kind of item
    CooldownQueueController& cd();        // what has to wait
    ArrayTalentController& arrayTalent(); // formations and their talents
    ArenaController& arena();
    PlayerBuffController& buff();
    FateSlotController& fateSlot(); // fates and the hunt for them
    DailyQuestController& dailyTask();
    ActivityController& activity();           // the list of activities
    HegemonyCityController& hegemony();       // the holy city
    ActivityBonusController& activityBonus(); // what the notice board gives
    PetTrainController& train();              // of generals
    PortableShopController& carryShop();      // the mystery shop too
    MallController& mall();
    TaxLevyController& tax();
    FriendController& friends();
    WorldBossController& boss(); // of the world
    CampBattleController& camp();
    PromptQueueController& requestMail(); // questions that wait for an answer
    ConvoyController& convoy();
    GuildController& guild();
    TutorialController& tutor();
    TavernController& tavern();
    DraugController& draug();
    MatrixFormationController& formation(); // the dungeon of formations
    AssistRoleController& assistRole();
    SixArtsController& sixarts();
    BlessController& bless();
    BlackHouseController& blackhouse();
    BeautyController& beauty();
    TimeRewardController& timeReward(); // for time in the game
    KitBonusController& kits();
    GemStoneController& jewel(); // the inlay of gems
    FashionController& fashion();
    NewActivityController& cycleActivity();
    GodDartController& godDart();
    ChargeRewardController& prechargeAward(); // for the first payments
    LandownerController& landowner();
    OilBattleController& oil(); // battles and their equipment
    EudemonController& eudemon();
};
