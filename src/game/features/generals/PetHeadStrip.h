#pragma once
#include "game/data/PetInfoRecord.h"
#include "game/widgets/HeadStrip.h"

#include <vector>

// The heads of the player's generals, beside a window in which he chooses one of them:
//
//   PetHeadStrip& heads = views().petHeadStrip();
//   heads.toggle();                                                              // at a button
//   heard.add(NotificationIds::SELECT_PET, {this, &FateSlotPanel::onPetChosen}); // body: a PetInfoRecord
//   heads.hide();                                                                // there, and when the window closes
//
// Heads of something else, as of weapons, are a HeadStrip of their own.
class PetHeadStrip : public HeadStrip {
public:
    using Pets = std::vector<Ref<PetInfoRecord>>;

    void show(); // all of them, in the order of the roster
    void show(const Pets& pets);
    void toggle(); // hides the strip, or shows it
    void toggle(const Pets& pets);
    void setPetData(const Pets& pets); // others, where the strip is shown already

    void selectById(const Long64& petId); // marks a head; without a tap, none is marked
};
