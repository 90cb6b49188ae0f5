#pragma once
#include "game/data/PetInfoRecord.h"
#include "game/widgets/HeadStrip.h"

#include <vector>

// The heads of the player's generals, beside a window in which he chooses one of them:
//
//   PetHeadStrip& heads = views().petHeadStrip();
//   heads.toggle();                                                              // when a button is tapped
//   heard.add(NotificationIds::SELECT_PET, {this, &FateSlotPanel::onPetChosen}); // its body is a PetInfoRecord
//   heads.hide();                                                                // in onPetChosen and onClose
//
// A strip that shows something else, such as weapons, is a HeadStrip of its own.
class PetHeadStrip : public HeadStrip {
public:
    using Pets = std::vector<Ref<PetInfoRecord>>;

    void show(); // the whole roster, in its order
    void show(const Pets& pets);
    // For a window that lies above others: only the callback learns of taps, where SELECT_PET would reach those below
    // too.
    void show(const Pets& pets, const Callback<void(const Ref<PetInfoRecord>&)>& chosen);
    void toggle(); // shows the roster, or hides the strip
    void toggle(const Pets& pets);
    void setPetData(const Pets& pets); // shows other heads in the open strip

    void selectById(const Long64& petId); // marks this head, as a tap does
};
