#pragma once
#include "game/features/beauty/BeautyRecords.h"
#include "runtime/display/Sprite.h"

struct BeautyClickMeBubble;
class BeautyFollowerClip;
class Button;
class ClipImage;
class SkinBitmap;

// The base of all visits to beauties who can be won. The portrait of the beauty is at the left and her figure at the
// right, and between them stands what the player has to do. All is laid out for 960 x 640 in the middle of the screen.
class BeautyClaimViewBase : public Sprite {
public:
    BeautyClaimViewBase(int type, const std::string& title); // the number of the card, and the picture of a title

    virtual void setData(const BeautyActionResultRecord& act, const BeautyRecord& beauty);
    void play(); // lets the figures move, as long as the player is there
    void stop();

protected:
    Ref<Button> addAction(const std::string& textImage, const std::string& styleName, const Callback<void()>& tapped);
    bool hasAct() const { return act_.beautyId != 0; } // whether the server has told how far the player is
    void greet();                                      // the figure moves as when it is tapped

    BeautyActionResultRecord act_;

private:
    void placeClip();
    void showBubble();
    void hideBubble();

    const Ref<ClipImage> portrait_;
    const Ref<SkinBitmap> stage_;
    const Ref<BeautyFollowerClip> figure_;
    const Ref<BeautyClickMeBubble> bubble_; // "touch me", until the player has done so
};
