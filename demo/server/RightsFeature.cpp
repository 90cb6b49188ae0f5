/*
 * Decides which functions of the game the player may use. A right is open once it is earned, which
 * is kept with the player's numbers, or once the level reaches its entry in OPENED_AT. enter()
 * sends the whole set as bits; earn() and rise() then send single rights as they open. learn()
 * turns experience into levels and calls rise() once for each level gained.
 */
#include "demo/server/RightsFeature.h"

#include "core/data/BitSet.h"
#include "demo/server/GeneralsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/server/QuestFeature.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"

#include <algorithm>

namespace {

using Rights = FunctionRightIds;

const DemoFeature::Listed<RightsFeature> rightsFeature;

// What opens at which level. All else is open from the beginning.
const std::multimap<int, int> OPENED_AT = {{5, Rights::HIRE_PET},
                                           {5, Rights::ARRAY},
                                           {5, Rights::STRENTHEN},
                                           {6, Rights::TRAIN},
                                           {6, Rights::ACTIVITY},
                                           {7, Rights::DQ},
                                           {7, Rights::FRIEND},
                                           {7, Rights::TALENT},
                                           {8, Rights::TAX_GENERAL},
                                           {8, Rights::ARENA},
                                           {9, Rights::TAVERN},
                                           {10, Rights::FATE},
                                           {11, Rights::GUILD},
                                           {12, Rights::CONVOY},
                                           {13, Rights::PRACTICE},
                                           {14, Rights::BLESS},
                                           {15, Rights::SIXARTS},
                                           {16, Rights::MARKET},
                                           {17, Rights::DRAUG_GRID_ONE},
                                           {18, Rights::BEAUTY},
                                           {19, Rights::GEMSTONE},
                                           {20, Rights::EUDEMON},
                                           {21, Rights::LANDOWNER},
                                           {22, Rights::BLACK_HOUSE},
                                           {23, Rights::OIL},
                                           {24, Rights::SENIOR_DQ},
                                           {25, Rights::SKILL_STONE},
                                           {26, Rights::FORMATION},
                                           {27, Rights::COIN_RUNE},
                                           {160, Rights::DRAUG_GRID_SIX}};

} // namespace

// A reference, so that earn() can set the same number that isOpen() reads: 0 until the right is
// earned, then 1.
int& RightsFeature::isEarned(int right) const {
    return player.number("right " + std::to_string(right));
}

int RightsFeature::levelOf(int right) {
    // The map is sorted by level, so a right has to be searched for among the values. One that is
    // not listed gets level 0, which is how it is open from the beginning.
    const auto opened = std::ranges::find(OPENED_AT, right, &std::pair<const int, int>::second);
    return opened == OPENED_AT.end() ? 0 : opened->first;
}

bool RightsFeature::isOpen(int right) const {
    // ARENA, listed at 8, is closed at level 7 and open from 8 on, but open at level 3 already if
    // it was earned.
    return isEarned(right) || player.feature<PlayerFeature>().has(GamePropertyKeys::LEVEL) >= levelOf(right);
}

void RightsFeature::enter() {
    BitSet open(Rights::_SIZE);
    for (int right = 0; right < Rights::_SIZE; ++right)
        if (isOpen(right))
            open.set(right);
    // The length in bytes goes ahead of the bits.
    const Bytes& bytes = open.getBytes();
    player.send(OpcodeTable::GC_FUNCTION_RIGHTS, ByteWriter().writeShort(int(bytes.size())).writeBytes(bytes));
}

void RightsFeature::earn(int right) {
    // A right open by level ends here too: it is not marked as earned, and the client is not told
    // again.
    if (isOpen(right))
        return;
    isEarned(right) = 1;
    player.send(OpcodeTable::GC_FUNCTION_OPEN, ByteWriter().writeShort(right));
}

void RightsFeature::rise() {
    PlayerFeature& role = player.feature<PlayerFeature>();
    // Has to come first, as the range below is looked up with the new level. It holds the rights
    // of exactly that level, so rising by 2 at once would leave out those in between.
    role.change(GamePropertyKeys::LEVEL, 1);
    player.feature<GeneralsFeature>().rise();
    const auto [first, end] = OPENED_AT.equal_range(role.has(GamePropertyKeys::LEVEL));
    // A right earned early is passed over, because earn() has announced it.
    for (auto opened = first; opened != end; ++opened)
        if (!isEarned(opened->second))
            player.send(OpcodeTable::GC_FUNCTION_OPEN, ByteWriter().writeShort(opened->second));
    player.feature<QuestFeature>().check(); // some ask for a level
}

void RightsFeature::learn(int experience) {
    PlayerFeature& role = player.feature<PlayerFeature>();
    // A function and not a value, since the level changes within the loop.
    const auto needed = [&] { return neededAt(role.has(GamePropertyKeys::LEVEL)); };
    role.change(GamePropertyKeys::CURRENT_EXP, experience);
    while (role.has(GamePropertyKeys::CURRENT_EXP) >= needed()) {
        // Taken before rise(), after which needed() would give the next level's amount. If two
        // levels in turn needed 100 and 250, a gain of 400 from zero would leave 300, then 50.
        role.change(GamePropertyKeys::CURRENT_EXP, -needed());
        rise();
    }
    // Stands after the loop, so that several levels gained together make one call.
    player.feature<GeneralsFeature>().tellAll(GeneralsFeature::HERO);
}
