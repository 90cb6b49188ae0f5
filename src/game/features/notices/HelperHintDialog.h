#pragma once
#include "game/features/notices/PopupNoticeRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class LoadImage;

// An adviser who steps in at the right edge of the screen with a word of the server. Its owner does what the buttons
// promise.
class HelperHintDialog : public Sprite {
public:
    static constexpr int LOOK = 1; // its buttons
    static constexpr int CLOSE = 2;

    HelperHintDialog();

    void showHint(const Ref<PopupNoticeRecord>& hint); // once the adviser's picture is there
    void closePanel() { removeFromParent(); }

    Ref<PopupNoticeRecord> data; // what it says
    Callback<void(int button)> buttonCallBack;

private:
    void appear();

    const Ref<LoadImage> portrait_;
    const Ref<BaseTextField> text_;
};
