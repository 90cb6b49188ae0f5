#pragma once
#include "core/data/Long64.h"
#include "runtime/display/Sprite.h"

#include <string>
#include <vector>

class Effect;
class HeroAvatar;
class ShenbingPetGrid;
class SkinBitmap;

// A general with the divine weapons that he wears. He glows in the colour of the best one.
class ShenbingHeroArea : public Sprite {
public:
    ShenbingHeroArea();

    void show(const Long64& petId); // as he is now
    void hide();                    // nothing moves any more

private:
    struct Slot {
        Ref<ShenbingPetGrid> cell;
        Ref<SkinBitmap> lock; // he has not learnt to bear a weapon there
    };

    void addSlots();
    void showSlots();
    void showGlow();

    Long64 petId_;
    const Ref<HeroAvatar> hero_;
    Ref<Effect> glow_;
    std::vector<Slot> slots_;
};
