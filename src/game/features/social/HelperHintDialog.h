/*
 * A hint that carries its notice as public data and has a callback that takes a button's number.
 */
#pragma once
#include "game/features/social/PopupNoticeRecord.h"
#include "game/frame/NotBuilt.h"
#include "runtime/display/Sprite.h"

class HelperHintDialog : public Sprite {
public:
    static constexpr int LOOK = 1; // its buttons
    static constexpr int CLOSE = 2;

    void showHint(const Ref<PopupNoticeRecord>&) { notBuilt("HelperHintDialog::showHint"); }
    // Leaves the notice and the callback set, so both can still be read after closing.
    void closePanel() { removeFromParent(); }

    Ref<PopupNoticeRecord> data; // what it says
    Callback<void(int button)> buttonCallBack;
};
