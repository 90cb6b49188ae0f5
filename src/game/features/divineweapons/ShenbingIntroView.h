#pragma once
#include "core/ui/core/WindowPanel.h"

// What divine weapons are. It opens inside another window: `window->addChildPanel(intro)`.
class ShenbingIntroView : public WindowPanel {
public:
    ShenbingIntroView();
};
