#pragma once
#include "core/ui/core/StyledSprite.h"
#include "runtime/base/Callback.h"

#include <array>

class BaseTextField;
class EudemonLabelValueRow;

// The eudemons and places that the player has, the eudemon that goes along with the hero, and the three kinds of souls.
class EudemonPropertyArea : public StyledSprite {
public:
    EudemonPropertyArea();

    void setHunValues(int jing, int qi, int shen);
    void setEmptyPos(int eudemons, int openPlaces);
    void setChuzhanName(const std::string& name, int color); // an empty name when none goes along

    Callback<void()> showCallBack; // the player wants to see all kinds of eudemons

private:
    const Ref<BaseTextField> count_;
    const Ref<BaseTextField> deployed_;
    std::array<Ref<EudemonLabelValueRow>, 3> souls_;
};
