#pragma once
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/battle/BattleSideRecord.h"
#include "runtime/display/Sprite.h"

class LoadImage;

// One of the two players who fight each other: head, name and level, and the spirit of the troops.
class BattleSideHead : public Sprite {
public:
    enum Side { LEFT, RIGHT };
    explicit BattleSideHead(Side side);

    void setSide(const BattleSideRecord& record, int firstBattleValue); // the side with the higher value acts first

private:
    void shade(const DisplayObject& upper, const DisplayObject& lower); // the ground of two lines

    const Side side_;
    const Ref<SkinBitmap> ground_ = make<SkinBitmap>("component_grid_bg88");
    const Ref<LoadImage> head_;
    const Ref<BaseTextField> name_ = make<BaseTextField>();
    const Ref<BaseTextField> level_ = make<BaseTextField>();
    const Ref<BaseTextField> hearten_ = make<BaseTextField>();
    const Ref<BaseTextField> battVal_ = make<BaseTextField>();
};
