#pragma once
#include "core/mvc/IController.h"
#include "game/features/sixarts/SixArtsLevelRecord.h"
#include "game/features/sixarts/SixArtsValueRecord.h"

#include <vector>

// Knows what the server has last said of the six arts of a gentleman: rites, music, archery, driving, writing and
// counting. The player practises them with dice, and spends the culture that this brings on the arts, each of which
// makes him stronger.
class SixArtsController : public IController {
public:
    static constexpr int MAXGAS = 35;

    enum Mode {
        PENDING = 0,  // the player still has to keep the last throw, or to throw again
        IDLE = 1,     // the player has kept the last throw
        UNKNOWN = -1, // the server has not told yet
    };
    int mode = UNKNOWN;
    int dice = 0;               // successes of the last throw, 0 to 6
    int recultureCount = 0;     // how often the player has paid for throwing again
    int reculturePrice() const; // gold for throwing again, once that is free no more

    int culture = 0;
    int gas = 0; // the qi in the vessel, up to MAXGAS
    std::vector<SixArtsLevelRecord> arts;
    std::vector<SixArtsValueRecord> buffs;

    void showDice(int newMode, int successes, int recultures);
    void showInfo(int newCulture, int newGas, const std::vector<SixArtsLevelRecord>& levels);
    void showBuffValues(const std::vector<SixArtsValueRecord>& values);

    void clear() override;
};
