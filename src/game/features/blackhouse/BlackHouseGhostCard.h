#pragma once
#include "game/features/blackhouse/BlackHouseCardBase.h"

class Button;
struct BlackHouseEncounterRecord;

// A ghost that the omens have called, and what it wants. The player meets it now, or later: BLACKHOUSE_ISENTER.
class BlackHouseGhostCard : public BlackHouseCardBase {
public:
    BlackHouseGhostCard();

    void setData(const BlackHouseEncounterRecord& encounter);
    void show(); // flies from where it stands into the window's middle

private:
    Ref<Button> addButton(const std::string& label, int choice);

    const Ref<BaseTextField> condition_;
    const Ref<Button> delayBtn_;
    const Ref<Button> startBtn_;
};
