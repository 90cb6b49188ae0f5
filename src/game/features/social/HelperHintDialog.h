#pragma once
#include "game/features/social/PopupNoticeRecord.h"
#include "game/frame/NotBuilt.h"
#include "runtime/display/Sprite.h"

class HelperHintDialog : public Sprite {
public:
    void showHint(const Ref<PopupNoticeRecord> &) { notBuilt("HelperHintDialog::showHint"); }
};
