#pragma once
#include "core/ui/core/BasePanel.h"

// A small window in the middle of the darkened screen. A tap beside it closes it.
class SmallWindowPanel : public BasePanel, public IClickable {
public:
    static constexpr int WIDHTH = 400;
    static constexpr int HEIGHT = 450;

    SmallWindowPanel();
    void onClick() override;

protected:
    const Ref<Sprite> bgImage = make<Sprite>();
};
