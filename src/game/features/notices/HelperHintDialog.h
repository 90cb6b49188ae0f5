#pragma once
#include "game/features/notices/PopupNoticeRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class LoadImage;

// An adviser at the right edge of the screen with a hint from the server. The owner carries out what the buttons offer.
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
