#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

#include <string>

class SkinBitmap;

// A sign at the left edge of the HUD that stands for something under way. A tap sends LEFTQUEUE_LINK with the sign's
// type.
class CdQueueLinkIcon : public Sprite, public IClickable, public ILongPressTip, public IMouseBlocker {
public:
    // How the sign is tinted, if it can be seen at all.
    enum State { HIDDEN = 0, CALM = 1, BLUE = 2, RED = 3 };

    explicit CdQueueLinkIcon(int rightId); // FunctionRightIds

    int type() const { return type_; }
    int state() const { return state_; }
    void setState(int state);
    void setIconName(const std::string& skin);
    std::string content; // the tip that explains the sign

    void clear(); // makes the sign as it was at first

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    const int type_;
    int state_ = HIDDEN;
    const Ref<SkinBitmap> icon_;
};
