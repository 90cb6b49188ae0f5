#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"
#include "runtime/base/Callback.h"

class Button;
class LoadImage;
class SkinBitmap;
struct BeautyActionResultRecord;

// The portrait of a beauty, with what wins her. It turns dark and cannot be tapped once she has been won.
class BeautyConditionCard : public StyledSprite, public IClickable {
public:
    explicit BeautyConditionCard(int type); // 1 to 4, in the order of all lists

    Callback<void(int type)> answerCallBack; // the player wants to see her

    void setData(const BeautyActionResultRecord& act);
    void onClick() override;

private:
    bool isWonBy(const BeautyActionResultRecord& act) const;
    void centre(DisplayObject& object) const;

    const int type_;
    const Ref<LoadImage> body_;
    const Ref<Sprite> condition_ = make<Sprite>(); // with the button
    const Ref<SkinBitmap> stamp_;
};
