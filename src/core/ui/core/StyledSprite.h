#pragma once
#include "runtime/display/Sprite.h"

#include <string>

// A container that stands where the layout file puts it.
class StyledSprite : public Sprite {
public:
    void setStyleName(const std::string& name); // gives the container its place

protected:
    int w = 0; // the size that the style names, for a subclass that lays itself out
    int h = 0;
};
