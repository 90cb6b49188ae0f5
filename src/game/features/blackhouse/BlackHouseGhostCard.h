#pragma once
#include "game/features/blackhouse/BlackHouseCardBase.h"

class Button;
struct BlackHouseEncounterRecord;

// A ghost that the omens have called, and what it wants. The player chooses whether he meets it now or later, which
// BLACKHOUSE_ISENTER tells.
class BlackHouseGhostCard : public BlackHouseCardBase {
public:
    BlackHouseGhostCard();

    void setData(const BlackHouseEncounterRecord& encounter);
    void show(); // the card flies from its place into the middle of the screen

private:
    Ref<Button> addChoice(const std::string& label, int choice);

    const Ref<BaseTextField> condition_;
    const Ref<Button> delayBtn_;
    const Ref<Button> startBtn_;
};
