#pragma once
#include "core/data/Long64.h"
#include "runtime/display/Sprite.h"

#include <string>
#include <vector>

class Effect;
class HeroAvatar;
class ShenbingPetGrid;
class ShenbingSlotFrame;

// A general with the divine weapons that he wears. The general glows in the colour of the best one.
class ShenbingHeroArea : public Sprite {
public:
    ShenbingHeroArea();

    void show(const Long64& petId); // this general, as he is now
    void hide();                    // nothing moves until the next `show`

private:
    struct Slot {
        Ref<ShenbingPetGrid> cell;
        Ref<ShenbingSlotFrame> frame;
    };

    void addSlots();
    void showSlots();
    void showGlow();

    Long64 petId_;
    const Ref<HeroAvatar> hero_;
    Ref<Effect> glow_;
    std::vector<Slot> slots_;
};
