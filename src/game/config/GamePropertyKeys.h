#pragma once
#include "core/Host.h"

#include <array>
#include <string>
#include <vector>

struct PropertyPair;

// The names of all properties. The server decides which ones a player, general, item or row of a list has, and sends
// them as pairs of key and value. Their texts are "prop_" and the key, "prop_short_" for the short name and "prop_tip_"
// for the explanation, so windows can show properties that no code knows.
struct GamePropertyKeys {
    // The value of the first pair with that key; empty when there is none.
    static std::string getPropByKey(const std::vector<PropertyPair>& list, int key);

    // The player's servers, see ROLEBASE_BORN_SID and BIND_SID. Empty until his properties have come.
    static inline std::string& MY_SERVER_ID = Host::instance().ownServerId;
    static inline std::string MY_BIND_ID;

    // What every fighter has.
    static constexpr int STRENGTH = 3000;
    static constexpr int UNIQUESKILL = 3001;
    static constexpr int INTELLECT = 3002;

    // What counts in battle.
    static constexpr int HP_MAX = 4000;
    static constexpr int PHY_ATTACK = 4001;
    static constexpr int PHY_DEFENCE = 4002;
    static constexpr int MAGIC_ATTACK = 4003;
    static constexpr int MAGIC_DEFENCE = 4004;
    static constexpr int SKILL_ATTACK = 4005;
    static constexpr int SKILL_DEFENCE = 4006;
    static constexpr int CRIT = 4007;
    static constexpr int DODGE = 4008;
    static constexpr int PARRY = 4009;
    static constexpr int HIT_RATE = 4010;
    static constexpr int TOUGHNESS = 4011;
    static constexpr int DESTORY = 4012;
    static constexpr int CRITICAL = 4013;
    static constexpr int FIRST_ATTACK = 4014;
    static constexpr int MORALE = 4015;
    static constexpr int CONTROL_RESIST = 4016;

    // The role: numbers.
    static constexpr int LEVEL = 5001;
    static constexpr int ALLIANCE = 5002;
    static constexpr int YUANBAO = 5004;       // the premium currency
    static constexpr int PRIZE_YUANBAO = 5005; // the gifted part; what the player can spend is the sum
    static constexpr int DIAMOND_MAX = 5006;
    static constexpr int COIN = 5007;
    static constexpr int COIN_MAX = 5008;
    static constexpr int SCENE_ID = 5009;
    static constexpr int DISTRICT_ID = 5010;
    static constexpr int BAG_PRIM_CAPACITY = 5011;
    static constexpr int BAG_STORE_CAPACITY = 5012;
    static constexpr int VIP_LEVEL = 5013;
    static constexpr int SEX = 5014;
    static constexpr int ATTRGROUP = 5015;
    static constexpr int PET_TYPE = 5016;
    static constexpr int TEMPLATE_ID = 5017;
    static constexpr int SKILL_ID = 5018;
    static constexpr int CURRENT_PHY = 5019; // stamina
    static constexpr int CURRENT_HP = 5020;
    static constexpr int DELETED = 5021;
    static constexpr int PRESTIGE = 5022;
    static constexpr int YUELI = 5023;
    static constexpr int CUR_ARRAY_ID = 5024;
    static constexpr int BAG_FATESLOT_CAPACITY = 5025;
    static constexpr int VIP_EXP = 5026;
    static constexpr int VIP_LEVELUP_EXP = 5027;
    static constexpr int LOGINBONUS_ID = 5028;
    static constexpr int BATTLE_FORCE = 5029; // the player's; PET_BATTLE_FORCE is a general's
    static constexpr int TRANSFER_STATE = 5030;
    static constexpr int TRAIN_STRENGTH = 5031;
    static constexpr int TRAIN_UNIQUESKILL = 5032;
    static constexpr int TRAIN_INTELLECT = 5033;
    static constexpr int STONE = 5034;
    static constexpr int HERO_COLOR = 5035;   // the grade of a general's quality
    static constexpr int FED_STRENGTH = 5036; // how often the tavern's food has raised it
    static constexpr int FED_UNIQUESKILL = 5037;
    static constexpr int FED_INTELLECT = 5038;
    static constexpr int FED_MAX = 5039; // how often the food can raise each of them
    static constexpr int TEAM_SKILL_ID = 5040;
    static constexpr int HERO_PROP_TYPE = 5041;
    static constexpr int ROLEBASE_XIUWEI = 5042;
    static constexpr int ROLEBASE_CULTILEVEL = 5043;
    static constexpr int FATESLOT_DEBRIS = 5044;
    static constexpr int ARENA_RANK = 5045;
    static constexpr int OIL_BATTLE_LEVEL = 5046;
    static constexpr int SIX_ART_BUFF_INDEX = 5047;
    static constexpr int LOCK_STONE = 5048;
    static constexpr int REFINE_STONE = 5049;
    static constexpr int TAVERN_TRANSFER_STATE = 5050;
    static constexpr int GOLD_STONE = 5051;
    static constexpr int EUDEMON_BAG_SIZE = 5052;
    static constexpr int EUDEMON_GREEN_SPRIT = 5053;
    static constexpr int EUDEMON_BLUD_SPRIT = 5054;
    static constexpr int EUDEMON_PURPLE_SPRIT = 5055;
    static constexpr int BEAUTY_ACT_UNFINISHED_NUM = 5056;
    static constexpr int PET_BATTLE_FORCE = 5057;
    static constexpr int SHENBINGDEBRIS = 5058;
    static constexpr int JINJUANSHOPNUM = 5059;
    static constexpr int ROLE_VIP_GM_FLAG = 5060;
    static constexpr int INTEGRATION = 5061;
    static constexpr int JEWEL_SLOT_STONE = 5062;
    static constexpr int GREENSTONEDEBRIS = 5063;
    static constexpr int BLUESTONEDEBRIS = 5064;
    static constexpr int PURPLESTONEDEBRIS = 5065;
    static constexpr int RECHARGE_CHANGE = 5067; // what the player has paid so far
    static constexpr int ROLEBASE_FATE_EXP = 5068;
    static constexpr int GIFT_VAL = 5069;
    static constexpr int TODAY_LEFT_GATHER_SOUL_TIME = 5070;
    static constexpr int GENERAL_SOUL = 5071;

    // The role: texts and large numbers.
    static constexpr int CURRENT_EXP = 6001;
    static constexpr int LEVEL_UP_NEED_EXP = 6002;
    static constexpr int DESCRIPTION = 6003;
    static constexpr int LEAVEWORD = 6004;
    static constexpr int CREATETIME = 6005;
    static constexpr int DELETETIME = 6006;
    static constexpr int NAME = 6007;
    static constexpr int HEAD = 6008; // a picture, as BODY_IMG
    static constexpr int BODY_IMG = 6009;
    static constexpr int GUILDID = 6010;
    static constexpr int GUILDPRIV = 6011;
    static constexpr int ROLEBASE_PASSPORT_ID = 6012;
    static constexpr int GUILD_NAME = 6013;
    static constexpr int ROLEBASE_BORN_SID = 6014; // the server on which the role was made
    static constexpr int BIND_SID = 6015;          // the server to which it belongs now
    static constexpr int EUDEMON_IMG = 6016;
    static constexpr int EUDEMON_BATTLE_IMG = 6017;
    static constexpr int BEAUTY_BODY = 6018;
    static constexpr int HEROES_CHAMPION_TITLE = 6019;
    static constexpr int FASHION_BODY = 6020;
    static constexpr int GUILD_MEMBER_EXP = 6021;

    // Items, generals to hire, and rows of lists.
    static constexpr int ENHANCE_LEVEL = 8000; // of an item, as CUR_EXP
    static constexpr int CUR_EXP = 8001;
    static constexpr int UPGRADE_EXP = 8002;
    static constexpr int UPGRADE_PRICE = 8003;
    static constexpr int TIMESTAMP = 8004;
    static constexpr int EQUIP_NEED_LEVEL = 8005;
    static constexpr int EQUIP_NEED_JOB = 8006;
    static constexpr int UPGRADE_TUZHI = 8007;
    static constexpr int UPGRADE_NEED_LEVEL = 8008;
    static constexpr int YUANBAO_PRIZE = 8009;
    static constexpr int EQUIP_POSITION = 8010; // the slot that an equipment fits
    static constexpr int TAX_GENERAL_ID = 8011;
    static constexpr int BASE_STRENGTH = 8012;
    static constexpr int BASE_UNIQUESKILL = 8013;
    static constexpr int BASE_INTELLECT = 8014;
    static constexpr int DRAUG_BIND_WEAPON_ID = 8015;
    static constexpr int DRAUG_LOCK_VALUE = 8016;
    static constexpr int DRAUG_TYPE = 8017;
    static constexpr int DRAUG_SELL_STONE = 8018;
    static constexpr int ITEM_UUID = 8019; // tells one item from all others
    static constexpr int DRAUG_COLOR = 8020;
    static constexpr int TEAM_SKILL = 8021;
    static constexpr int TEAM_SKILL_DESC = 8022;
    static constexpr int TEAM_LEADER_POSITION = 8023;
    static constexpr int SERVER_UNIQUE = 8024;
    static constexpr int SKILL_NAME = 8025;
    static constexpr int SKILL_DESC = 8026;
    static constexpr int HERO_DESC = 8027;
    static constexpr int HERO_PRICE = 8028;
    static constexpr int FLOWER_ITEM_ID = 8029;
    static constexpr int SHOW_COLOR = 8030; // the quality in whose colour a name is shown
    static constexpr int FATESLOT_DEBRIS_LEVEL = 8031;
    static constexpr int FATESLOT_DEBRIS_NUM = 8032;
    static constexpr int FATESLOT_DEBRIS_SEQUENCE = 8033;
    static constexpr int BATCH_USE = 8034;
    static constexpr int WEAPON_SKILL_NAME = 8035;
    static constexpr int WEAPON_SKILL_DESC = 8036;
    static constexpr int WEAPON_SKILL_ID = 8037;
    static constexpr int EQUIP_OIL_LEVEL = 8038;
    static constexpr int UPDATE_OIL_ID = 8039;
    static constexpr int EXCHANGE_OIL_NEED_LEVEL = 8040;
    static constexpr int EQUIP_OIL_ICON = 8041;
    static constexpr int EXCHANGE_DRAUG_NEED_FORMATION = 8042;
    static constexpr int ITEM_LEVEL = 8043;
    static constexpr int IDENTITY = 8045;
    static constexpr int JOB = 8046;
    static constexpr int EXP = 8047;
    static constexpr int TIME = 8048;
    static constexpr int MASTER = 8049;
    static constexpr int LANDOWNER_GUILD_NAME = 8050;
    static constexpr int LANDOWNER_SEX = 8051;
    static constexpr int LANDOWNER_DAILY_EXP = 8052;
    static constexpr int HEGEMONY_APPLED = 8053;
    static constexpr int HEGEMONY_INVITE_STATUS = 8054;
    static constexpr int HEGEMONY_INVITE_GUILD_NAME = 8055;
    static constexpr int HEGEMONY_INVITE_DEADLINE = 8056;
    static constexpr int HEGEMONY_VOTED = 8057;
    static constexpr int SHENBING_POSITION = 8058;
    static constexpr int SB_DEBRIS_MERGECOUNT = 8059;
    static constexpr int SB_DEBRIS_MERGETARGET = 8060;
    static constexpr int MALL_ITEM_MIN_LEVEL = 8061;
    static constexpr int MALL_ITEM_MAX_LEVEL = 8062;
    static constexpr int MALL_ITEM_START_TIME = 8063;
    static constexpr int MALL_ITEM_STOP_TIME = 8064;
    static constexpr int CITY_DESC = 8065;
    static constexpr int CITY_GUILD_NAME = 8066;
    static constexpr int EUDEMON = 8067;
    static constexpr int BEAUTY = 8068;
    static constexpr int BEAUTY_GOT_BONUS = 8069;
    static constexpr int BEAUTY_PHONE_NUM = 8070;
    static constexpr int BEAUTY_PHONE_CODE = 8071;
    static constexpr int ITEM_BATTLE_FORCE = 8072;
    static constexpr int EXCHANGE_DEBRIS_NUMBER = 8073;
    static constexpr int HEROES_TITLE = 8074;
    static constexpr int BEAUTY_SKILL_ID = 8075;
    static constexpr int FASHION_INVALIDTIME = 8076;
    static constexpr int FASHION_WEARVALUE = 8077;
    static constexpr int FASHION_SEX = 8078;
    static constexpr int FASHION_ADD_ATTR = 8079;
    static constexpr int FASHION_IMAGE = 8080;
    static constexpr int SKY_JEWEL = 8081;
    static constexpr int LAND_JEWEL = 8082;
    static constexpr int FASHION_TITLE = 8083;
    static constexpr int FASHION_SHOW = 8084;
    static constexpr int FASHION_FUMO_ATTR = 8085;
    static constexpr int HOLE_STONE = 8086;
    static constexpr int IS_JEWEL_STONE = 8087;
    static constexpr int IS_SABER_JEWEL_STONE = 8088;
    static constexpr int GUILD_NO_LEVEL = 8089;
    static constexpr int GUILD_NO_EXT = 8090;
    static constexpr int GUILD_BUY_LIMIT = 8091;
    static constexpr int EXP_FLAG = 8092;
    static constexpr int EXPDANYAO_LOWLEVEL = 8093;
    static constexpr int EXPDANYAO_HIGHLEVEL = 8094;
    static constexpr int EXPDANYAO_TYPE = 8095;
    static constexpr int EXPDANYAO_VAL = 8096;
    static constexpr int FASHION_USE_WEARVALUE = 8097;
    static constexpr int FRIEND_PRESENT_STATUS = 8098;
    static constexpr int ARRAY_SUPPLEMENT_PET = 8099;

    // Fates.
    static constexpr int FATESLOT_EXP = 9000;

    // Whether a general is the player's own hero.
    static constexpr int LEADER = 1;
    static constexpr int SOLDIER = 0;

    // Whose properties have changed.
    static constexpr int PLAYER = 1;
    static constexpr int PET = 2;

    // Places in the ServerConstantTable.
    static constexpr int SIX_ART_UPGRADE_COST = 0;
    static constexpr int SIX_ART_UPGRADE_HIGH_COST = 1;

    // The figures that a new role can have: of each job a man and a woman.
    static constexpr int JIANKE_NAN = 11001;
    static constexpr int JIANKE_NV = 11002;
    static constexpr int JINGDUN_NAN = 12001;
    static constexpr int JINGDUN_NV = 12002;
    static constexpr int BAIYU_NAN = 13001;
    static constexpr int BAIYU_NV = 13002;

    static constexpr std::array CHARIMG_ID_LIST = {JIANKE_NAN, JIANKE_NV, JINGDUN_NAN, JINGDUN_NV, BAIYU_NAN, BAIYU_NV};
    static constexpr std::array TEMPLATE_ID_LIST = {1, 4, 2, 5, 3, 6}; // what the server calls them
    // Stars of each job for life, defence and attack. The list begins with job 1.
    static constexpr std::array<std::array<int, 3>, 3> JOB_PROP = {{{4, 4, 4}, {5, 5, 3}, {4, 4, 5}}};
};
