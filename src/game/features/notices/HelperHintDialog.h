#pragma once
#include "game/features/notices/PopupNoticeRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class LoadImage;

// An adviser at the right edge of the screen with a hint from the server. The main HUD owns the dialog and answers its
// buttons.
class HelperHintDialog : public Sprite {
public:
    // The buttons
    static constexpr int LOOK = 1;
    static constexpr int CLOSE = 2;

    HelperHintDialog();

    void showHint(const Ref<PopupNoticeRecord>& hint); // appears once the adviser's picture is there
    void closePanel() { removeFromParent(); }

    Ref<PopupNoticeRecord> data; // the hint that is shown
    Callback<void(int button)> buttonCallBack;

private:
    void appear();

    const Ref<LoadImage> portrait_;
    const Ref<BaseTextField> text_;
};
