#pragma once
#include "game/features/beauty/BeautyClaimViewBase.h"

struct BeautyPrizeCell;

// A visit to the beauty who welcomes the patrons of the game, with a gift.
class BeautyRechargeReceiveView : public BeautyClaimViewBase {
public:
    explicit BeautyRechargeReceiveView(int type);

    void setData(const BeautyActionResultRecord& act, const BeautyRecord& beauty) override;

private:
    Ref<BeautyPrizeCell> addCell(int index);
    void getPrize();

    const Ref<BeautyPrizeCell> gift_, lady_;
    const Ref<Button> prizeButton_;
};
