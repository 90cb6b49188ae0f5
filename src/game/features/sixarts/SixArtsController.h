#pragma once
#include "core/mvc/IController.h"
#include "game/features/sixarts/SixArtsLevelRecord.h"
#include "game/features/sixarts/SixArtsValueRecord.h"

#include <vector>

// The six arts of a gentleman: rites, music, archery, driving, writing and counting. The player practises them with
// dice, and spends the culture that this brings on the arts, each of which makes him stronger. All of it as the server
// has last said.
class SixArtsController : public IController {
public:
    static constexpr int MAXGAS = 35;

    // What happens to the last throw: nothing, since the player has taken it, or he still has to decide.
    enum Mode { PENDING = 0, IDLE = 1, UNKNOWN = -1 };
    int mode = UNKNOWN;
    int dice = 0;               // successes of the last throw, 0 to 6
    int recultureCount = 0;     // how often the player has thrown again
    int reculturePrice() const; // of the next time, once none is free any more

    int culture = 0;
    int gas = 0;
    std::vector<SixArtsLevelRecord> arts;
    std::vector<SixArtsValueRecord> buffs;

    void showDice(int newMode, int successes, int recultures);
    void showInfo(int newCulture, int newGas, const std::vector<SixArtsLevelRecord>& levels);
    void showBuffValues(const std::vector<SixArtsValueRecord>& values);

    void clear() override;
};
