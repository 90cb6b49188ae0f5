#pragma once
#include <array>

// What a player may spend something on after one question. He can choose not to be asked again, for each of them alone:
//
//   AlertDialog::askCheckShow(ResourceStore::getLang("buyphyalert", {cost, get}), LocalSettingKeys::ADDPHY, ...);
struct LocalSettingKeys {
    static constexpr const char* UPGRADEARM = "ck1";              // clear the wait of the equipment's enhancement
    static constexpr const char* MAKET_BUYITEM = "ck2";           // buy from other players
    static constexpr const char* ARENAMAP = "ck3";                // clear the wait of the arena,
    static constexpr const char* ARENAMAPTIMES = "ck4";           // and buy more of its fights
    static constexpr const char* ADDPHY = "ck5";                  // buy stamina
    static constexpr const char* DAILYQUEST = "ck6";              // exchange the daily quests
    static constexpr const char* BOSSREBIRTH = "ck7";             // rise again against the world boss,
    static constexpr const char* BOSSINSPIRE = "ck8";             // and fight better
    static constexpr const char* CAMPBATTLE = "ck9";              // fight better in the battle of the camps
    static constexpr const char* TAVERN_YB = "ck10";              // visit the tavern for gold
    static constexpr const char* MISTERY_FRESH = "ck11";          // exchange the goods of the mystery shop
    static constexpr const char* DRAUGSUCCINT = "ck12";           // refine a draug
    static constexpr const char* BLESS_YB = "ck13";               // burn incense
    static constexpr const char* TAVERN_ONEKEY_SEND = "ck14";     // feed a general with everything,
    static constexpr const char* TAVERN_ONEKEY_DISSMISS = "ck15"; // and dismiss heroes at once
    static constexpr const char* SKILL_STONE = "ck16";            // merge skill stones by the dozen,
    static constexpr const char* SKILLSTONE_QUENCH = "ck17";      // and quench one
    static constexpr const char* BLACKHOUSE_ADDHP = "ck18";       // more life in the black house
    static constexpr const char* BATCH_YOULI = "ck19";            // send eudemons hunting by the dozen,
    static constexpr const char* EUDEMON_ITEM_BATCH = "ck20";     // and feed them everything

    // As the settings list them: the text of the first is "setting_checkBox1". Two of them are not in the order of
    // their numbers.
    static constexpr std::array checkBoxArr = {
        UPGRADEARM,  MAKET_BUYITEM,     ARENAMAP,         ARENAMAPTIMES,      ADDPHY,
        DAILYQUEST,  BOSSREBIRTH,       BOSSINSPIRE,      CAMPBATTLE,         MISTERY_FRESH,
        TAVERN_YB,   DRAUGSUCCINT,      BLESS_YB,         TAVERN_ONEKEY_SEND, TAVERN_ONEKEY_DISSMISS,
        SKILL_STONE, SKILLSTONE_QUENCH, BLACKHOUSE_ADDHP, BATCH_YOULI,        EUDEMON_ITEM_BATCH};
};
