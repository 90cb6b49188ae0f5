#pragma once
#include "game/data/PropertyPair.h"

#include <array>

// Fixed numbers of the eudemons, and prices that the server replaces.
struct EudemonConstants {
    static constexpr int EUDEMON_TOTALNUM = 15; // places in the roster
    static constexpr int DEFAULT_OPEN_BAG = 2;  // places that are open from the start
    static constexpr int OPENBAG_YUANBAO = 20;  // the price of the third place; each one after it costs so much more
    static constexpr double TURNPAGE_DURATION = 0.3;

    // Why the roster reports an eudemon: the player has tapped it, or it has changed.
    static constexpr const char* CLICK = "click";
    static constexpr const char* UPDATA = "updata";

    // What can be raised: three kinds of souls, and the talent.
    static constexpr int JINGHUN = 1;
    static constexpr int QIHUN = 2;
    static constexpr int SHENHUN = 3;
    static constexpr int TALENT = 4;

    static constexpr int GREEN_EUDEMON = 1;
    static constexpr int BLUE_EUDEMON = 2;
    static constexpr int PURPLE_EUDEMON = 3;
    static constexpr int ORANGE_EUDEMON = 4;

    // The board of the hunt: 4 x 4 cells, row by row.
    static constexpr int MAPGRIDS_NUM = 16;
    static constexpr std::array YOULI_PAYCOIN = {6'000,  8'000,  12'000, 20'000, 8'000,  12'000, 20'000, 40'000,
                                                 12'000, 20'000, 40'000, 60'000, 20'000, 40'000, 60'000, 100'000};
    static constexpr int SINGLE_YOULI = 0;
    static constexpr int BATCH_YOULI = 1;
    static constexpr int CANLOCK_MAXNUM = 2; // where more ways than this lead on, two can be locked; elsewhere one
    static constexpr int useLockNeedVip = 2;
    static constexpr int GRIDGAP = 21;

    static constexpr std::array EudemonFunOpenLevel = {50, 60, 90}; // the levels that open the souls: jing, qi, shen

    // ---- From the server

    // Gold for a new meridian, by the number of locked cells.
    static inline std::vector<int> freshXueMaiYuanBao{200, 1000, 2000};
    // Gold for locking a way of the hunt, by how far the cell is from the first one.
    static inline std::vector<int> lockCost;
    // Souls for a spare token, by the kind of souls - 1.
    static inline std::vector<int> spritExchange;
    // Souls for an eudemon that is sold: the key is its colour, the value "kind=count".
    static inline std::vector<PropertyPair> removeExchangeHunInfo;

    static int getLockPayYuanBao(int type);
    static int getHunCountsByType(int kind, int fragments);
    static std::string getHunNameByType(int kind);
    static std::string getEudemonColorNameByColorType(int color);
    // The souls for selling an eudemon of this colour: their name and their count. Empty before the server has told.
    static std::vector<std::string> getHunInfoByRomoveEudemonColor(int color);
    // One line for each property.
    static std::vector<std::string> getPropArrsByAttrInfos(const std::vector<PropertyPair>& props);
};
