/*
 * Works out the price of a refine and wraps it in an offer. `of` counts the stones needed, covers
 * what the player lacks with gold and adds the coins. `text` and `question` put the same three
 * amounts into words, and `offer` joins the question to the request.
 */
#include "game/features/draug/DraugSiftCost.h"

#include "core/res/ResourceStore.h"
#include "game/config/GamePropertyKeys.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/features/draug/DraugColorTypes.h"
#include "game/features/draug/DraugInfo.h"
#include "game/features/draug/DraugSiftTypes.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

namespace {

constexpr int COINS = 10'000;
// Gold for each missing stone.
constexpr int GOLD_FOR_STONE = 4;
constexpr int BATCH = 10;

// An amount of zero gives no words, so a price without gold does not mention it.
std::string part(const char* key, int amount) {
    return amount > 0 ? ResourceStore::getLang(key, {amount}) : "";
}

} // namespace

// For a purple draug with one lock, a batch needs (1 + 1) * 3 * 10 = 60 stones. A player with 45
// pays these, 15 * 4 = 60 gold and 2 * 10,000 * 10 = 200,000 coins. The rarity raises the stones
// but not the coins.
DraugSiftCost DraugSiftCost::of(const ItemInstanceRecord* draug, int siftType, int locks) {
    const int type = toInt(DraugInfo::typeOf(draug));
    const int times = siftType == DraugSiftTypes::BATCHSIFT ? BATCH : 1;
    const bool isRare = type == DraugColorTypes::PURPLETYPE || type == DraugColorTypes::YELLOWTYPE;
    const int needed = (locks + 1) * (isRare ? 3 : 1) * times;
    const int owned = controllers().playerProps().playerPropMap[GamePropertyKeys::STONE].toInt();
    const int paid = std::min(owned, needed);
    return {paid, (needed - paid) * GOLD_FOR_STONE, (locks + 1) * COINS * times};
}

Offer DraugSiftCost::offer(const ItemInstanceRecord& draug, int siftType, int locks, const Sift& sift) {
    // Bag and slot are copied into the request, so it does not depend on the draug's record later.
    // The locks belong to the subject because they change the price.
    return {.question = of(&draug, siftType, locks).question(siftType),
            .pay = [sift, siftType, bag = draug.bagId, slot = draug.index] { sift(bag, slot, siftType); },
            .subject = {DraugInfo::idOf(&draug), locks}};
}

std::string DraugSiftCost::text() const {
    return ResourceStore::getLang("draugSuccint_costtext") + part("draugSuccint_coststone", stone) +
           part("draugSuccint_costyuanbao", gold) + part("draugSuccint_costcoin", coin);
}

std::string DraugSiftCost::question(int siftType) const {
    const std::string stones = part("draugSuccint_siftStone", stone), golds = part("draugSuccint_siftYB", gold),
                      coins = part("draugSuccint_siftCoin", coin);
    // The two texts take their parts in different order: stones before gold for a batch, gold
    // before stones for a single refine.
    return siftType == DraugSiftTypes::BATCHSIFT
               ? ResourceStore::getHtmlLang("draugBatch_YBAlert", {stones, golds, coins})
               : ResourceStore::getHtmlLang("draugSuccint_siftAlert", {golds, stones, coins});
}
