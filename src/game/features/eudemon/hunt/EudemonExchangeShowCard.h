#pragma once
#include "core/ui/core/StyledSprite.h"

class BaseTextField;
class LoadImage;
struct EudemonTemplateRecord;

// Shows the eudemon that has come along with the player, until a tap on the cross.
class EudemonExchangeShowCard : public StyledSprite {
public:
    EudemonExchangeShowCard();

    void setData(const EudemonTemplateRecord& kind);
    void hide();

private:
    void placePicture();

    const Ref<LoadImage> picture_;
    const Ref<BaseTextField> text_;
    double cardWidth_;
};
