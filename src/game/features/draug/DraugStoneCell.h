#pragma once
#include "game/widgets/BagItemCell.h"

// A draug, or a place for one. A press on one in the bag opens its card, and on one that is worn its menu; both belong
// to the window of draugs, which does what is chosen there.
class DraugStoneCell : public BagItemCell {
public:
    Callback<void()> lockTipCallBack;                                     // a closed place is held
    Callback<void(const Ref<ItemTemplateRecord>& kind)> templateCallBack; // it is known what the cell shows

    void onDragMove() override;
    void doubleClick() override;
    void showLongPressTip() override;
    void onTemplateLoaded(const Ref<ItemTemplateRecord>& kind) override;

protected:
    void openMenu() override;

private:
    void menuCallBack(int action);
    void sell();

    Point pressedAt_;
};
