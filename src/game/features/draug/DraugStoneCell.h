#pragma once
#include "game/widgets/BagItemCell.h"
#include "game/widgets/PriceQuestion.h"

// A place for a draug. A press opens the card of a draug that the player carries, or the menu of one that lives in a
// weapon.
class DraugStoneCell : public BagItemCell {
public:
    Callback<void()> lockTipCallBack; // the player holds a place that is still closed
    Callback<void(const Ref<ItemTemplateRecord>& kind)>
        templateCallBack; // the server has told what kind of draug it is

    void onDragMove() override;
    void doubleClick() override;
    void showLongPressTip() override;
    void onTemplateLoaded(const Ref<ItemTemplateRecord>& kind) override;

protected:
    void openMenu() override;

private:
    void menuCallBack(int action);
    Offer sale() const;

    Point pressedAt_;
};
