#pragma once
#include "core/ui/core/StyledSprite.h"
#include "runtime/base/Callback.h"

#include <array>

class BaseTextField;
class EudemonLabelValueRow;

// What the player has: eudemons and places for them, the one that goes along, and the three kinds of souls.
class EudemonPropertyArea : public StyledSprite {
public:
    EudemonPropertyArea();

    void setHunValues(int jing, int qi, int shen);
    void setEmptyPos(int eudemons, int openPlaces);
    void setChuzhanName(const std::string& name, int color); // an empty name: nobody goes along

    Callback<void()> showCallBack; // all eudemons that there are

private:
    const Ref<BaseTextField> count_;
    const Ref<BaseTextField> deployed_;
    std::array<Ref<EudemonLabelValueRow>, 3> souls_;
};
