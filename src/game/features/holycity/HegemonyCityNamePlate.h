#pragma once
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;

// A name above a figure's head, on a dark ground so that it can be read in a crowd.
class HegemonyCityNamePlate : public Sprite {
public:
    HegemonyCityNamePlate();

    void setName(const std::string& html);

private:
    const Ref<BaseTextField> name_;
};
