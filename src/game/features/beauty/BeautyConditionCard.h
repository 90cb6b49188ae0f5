#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"
#include "runtime/base/Callback.h"

class LoadImage;
class SkinBitmap;
struct BeautyActionResultRecord;

// A card with the portrait of a beauty and the condition that wins her. When she has been won, the card is dark and
// takes no tap.
class BeautyConditionCard : public StyledSprite, public IClickable {
public:
    explicit BeautyConditionCard(int type); // 1 to 4, in the order of all lists

    Callback<void(int type)> answerCallBack; // the player wants to visit the beauty

    void setData(const BeautyActionResultRecord& act);
    void onClick() override;

private:
    bool isWonBy(const BeautyActionResultRecord& act) const;

    const int type_;
    const Ref<LoadImage> body_;
    const Ref<Sprite> condition_ = make<Sprite>(); // together with the button for the visit
    const Ref<SkinBitmap> stamp_;
};
