#pragma once
#include "game/features/beauty/BeautyRecords.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class BeautyFollowerClip;
class Button;
class ClipImage;
class SkinBitmap;

// A visit to one of the beauties who can be won: her portrait at the left, she herself at the right, and between them
// what the player has to do. It is laid out for 960 x 640 in the middle of the window.
class BeautyClaimViewBase : public Sprite {
public:
    BeautyClaimViewBase(int type, const std::string& title); // her card's, and a picture of words

    virtual void setData(const BeautyActionResultRecord& act, const BeautyRecord& beauty);
    void play(); // the player is there,
    void stop(); // and has gone

protected:
    Ref<BaseTextField> addText(const std::string& styleName);
    Ref<Button> addButton(const std::string& textImage, const std::string& styleName, const Callback<void()>& tapped);
    bool hasAct() const { return act_.beautyId != 0; } // the server has told how far the player is
    void greet();                                      // as when she is tapped

    BeautyActionResultRecord act_;

private:
    void placeClip();
    void showBubble();
    void hideBubble();

    const Ref<ClipImage> portrait_;
    const Ref<SkinBitmap> stage_;
    const Ref<BeautyFollowerClip> figure_;
    const Ref<Sprite> bubble_ = make<Sprite>(); // "touch me", until somebody has
};
