#pragma once
#include "runtime/display/Sprite.h"

class BaseTextField;
class LoadImage;
struct ConvoyBoatTemplateRecord;

// A card with a grade of boats: its picture, and the coins and prestige that it brings.
class ConvoyBoatTemplateCard : public Sprite {
public:
    ConvoyBoatTemplateCard();

    void setData(const ConvoyBoatTemplateRecord& grade);
    void setCurrent(bool isCurrent); // the others' pictures are grey

private:
    const Ref<LoadImage> picture_;
    const Ref<BaseTextField> name_, copper_, prestige_;
};
