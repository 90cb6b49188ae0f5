#pragma once
#include "game/features/beauty/BeautyClaimViewBase.h"

class IconHeadItem;
class TipArea;

// A visit to the beauty who welcomes the patrons of the game, with a gift.
class BeautyRechargeReceiveView : public BeautyClaimViewBase {
public:
    explicit BeautyRechargeReceiveView(int type);

    void setData(const BeautyActionResultRecord& act, const BeautyRecord& beauty) override;

private:
    struct Cell {
        Ref<IconHeadItem> picture;
        Ref<TipArea> area;
    };
    Cell addCell(int index);
    void getPrize();

    const Cell gift_, lady_;
    const Ref<Button> prizeButton_;
};
