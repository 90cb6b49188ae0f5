/*
 * A panel whose constructor passes its name to notBuilt.
 */
#pragma once
#include "core/ui/core/BasePanel.h"
#include "game/frame/NotBuilt.h"

class ShenbingIntroView : public BasePanel {
public:
    ShenbingIntroView() { notBuilt("ShenbingIntroView"); }
};
