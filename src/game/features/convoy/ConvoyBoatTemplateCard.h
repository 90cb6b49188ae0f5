#pragma once
#include "runtime/display/Sprite.h"

class BaseTextField;
class LoadImage;
struct ConvoyBoatTemplateRecord;

// A grade of boats: what it looks like, and what it brings.
class ConvoyBoatTemplateCard : public Sprite {
public:
    ConvoyBoatTemplateCard();

    void setData(const ConvoyBoatTemplateRecord& grade);
    void setCurrent(bool isCurrent); // the others' pictures are grey

private:
    const Ref<LoadImage> picture_;
    const Ref<BaseTextField> name_, copper_, prestige_;
};
