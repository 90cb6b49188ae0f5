#pragma once
#include "game/data/PropertyPair.h"

#include <array>

// The numbers of eudemons, and what things cost there. The server replaces the prices.
struct EudemonConstants {
    static constexpr int EUDEMON_TOTALNUM = 15; // places for eudemons,
    static constexpr int DEFAULT_OPEN_BAG = 2;  // of which these are open at first
    static constexpr int OPENBAG_YUANBAO = 20;  // for the first place that is bought, twice as much for the second ...
    static constexpr double TURNPAGE_DURATION = 0.3;

    // What a card of the roster reports.
    static constexpr const char* CLICK = "click";
    static constexpr const char* UPDATA = "updata";

    // Souls, and what else grows with a button of its own.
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
    static constexpr int CANLOCK_MAXNUM = 2; // a cell with more ways than this may lock two of them, others one
    static constexpr int useLockNeedVip = 2;
    static constexpr int GRIDGAP = 21;

    static constexpr std::array EudemonFunOpenLevel = {50, 60, 90}; // at which the souls open: jing, qi, shen

    // From the server.
    static inline std::vector<int> freshXueMaiYuanBao{200, 1000, 2000}; // a new meridian, by its locked cells
    static inline std::vector<int> lockCost;                            // a way of the hunt, by the type of its cell
    static inline std::vector<int> spritExchange;                       // souls for a fragment, by their kind - 1
    static inline std::vector<PropertyPair> removeExchangeHunInfo; // for an eudemon that is sold: colour, "kind=count"

    static int getLockPayYuanBao(int type);
    static int getHunCountsByType(int kind, int fragments);
    static std::string getHunNameByType(int kind);
    static std::string getEudemonColorNameByColorType(int color);
    // The souls that an eudemon of that colour gives when it is sold: their name and their count. Nothing when the
    // server has not said it.
    static std::vector<std::string> getHunInfoByRomoveEudemonColor(int color);
    static std::vector<std::string> getPropArrsByAttrInfos(const std::vector<PropertyPair>& props); // lines
};
