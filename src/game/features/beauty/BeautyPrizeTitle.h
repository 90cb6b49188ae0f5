#pragma once
#include "core/ui/core/StyledSprite.h"

#include <string>

class BaseTextField;
class SkinBitmap;

// A plate with a line of text in its middle, between two ornaments, above the prizes of a visit.
class BeautyPrizeTitle : public StyledSprite {
public:
    BeautyPrizeTitle();

    void showMessages(const std::string& text);

private:
    const Ref<SkinBitmap> plate_, left_, right_;
    Ref<BaseTextField> text_;
};
