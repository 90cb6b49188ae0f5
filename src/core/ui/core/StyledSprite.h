#pragma once
#include "runtime/display/Sprite.h"

#include <string>

// A container that stands where the layout file puts it.
class StyledSprite : public Sprite {
public:
    void setStyleName(const std::string& name); // the place only

protected:
    int w = 0; // the size that the style names, for the own layout
    int h = 0;
};
