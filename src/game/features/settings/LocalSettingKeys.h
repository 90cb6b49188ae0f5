#pragma once
#include <array>

// The questions before a payment that the player can switch off, each for itself. Whatever offers something for a price
// names the key in its Offer:
//
//   return {.question = ..., .pay = &StaminaMessages::CG_BUY_STAMINA, .neverAskKey = LocalSettingKeys::ADDPHY};
struct LocalSettingKeys {
    static constexpr const char* UPGRADEARM = "ck1";              // forge: end the wait
    static constexpr const char* MAKET_BUYITEM = "ck2";           // mall: buy
    static constexpr const char* ARENAMAP = "ck3";                // arena: end the wait
    static constexpr const char* ARENAMAPTIMES = "ck4";           // arena: one more fight
    static constexpr const char* ADDPHY = "ck5";                  // buy stamina
    static constexpr const char* DAILYQUEST = "ck6";              // daily quests: other ones
    static constexpr const char* BOSSREBIRTH = "ck7";             // world boss: rise again
    static constexpr const char* BOSSINSPIRE = "ck8";             // world boss: more spirit
    static constexpr const char* CAMPBATTLE = "ck9";              // battle of the camps: more spirit
    static constexpr const char* TAVERN_YB = "ck10";              // tavern: a visit for gold
    static constexpr const char* MISTERY_FRESH = "ck11";          // mystery shop: other goods
    static constexpr const char* DRAUGSUCCINT = "ck12";           // refine a draug
    static constexpr const char* BLESS_YB = "ck13";               // shrine: incense for gold
    static constexpr const char* TAVERN_ONEKEY_SEND = "ck14";     // tavern: all food for one general
    static constexpr const char* TAVERN_ONEKEY_DISSMISS = "ck15"; // tavern: dismiss many heroes
    static constexpr const char* SKILL_STONE = "ck16";            // skill stones: merge a batch
    static constexpr const char* SKILLSTONE_QUENCH = "ck17";      // skill stones: quench one
    static constexpr const char* BLACKHOUSE_ADDHP = "ck18";       // black house: one more spirit
    static constexpr const char* BATCH_YOULI = "ck19";            // eudemons: hunts by the dozen
    static constexpr const char* EUDEMON_ITEM_BATCH = "ck20";     // eudemons: talent lessons in a batch

    // In the order of the list in the settings, where the first one has the text "setting_checkBox1". Two of them are
    // not in the order of their numbers.
    static constexpr std::array checkBoxArr = {
        UPGRADEARM,  MAKET_BUYITEM,     ARENAMAP,         ARENAMAPTIMES,      ADDPHY,
        DAILYQUEST,  BOSSREBIRTH,       BOSSINSPIRE,      CAMPBATTLE,         MISTERY_FRESH,
        TAVERN_YB,   DRAUGSUCCINT,      BLESS_YB,         TAVERN_ONEKEY_SEND, TAVERN_ONEKEY_DISSMISS,
        SKILL_STONE, SKILLSTONE_QUENCH, BLACKHOUSE_ADDHP, BATCH_YOULI,        EUDEMON_ITEM_BATCH};
};
