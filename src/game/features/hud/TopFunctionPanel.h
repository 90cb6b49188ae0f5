#pragma once
#include "runtime/display/Sprite.h"

class TopFunctionPanel : public Sprite {
public:
    const Ref<Sprite> content = make<Sprite>(); // its buttons
};
