#pragma once
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/battle/BattleSideRecord.h"
#include "runtime/display/Sprite.h"

class LoadImage;

// Who fights on one side of a battle between two players: his head, name and level, and how his troops feel.
class BattleSideHead : public Sprite {
public:
    enum Side { LEFT, RIGHT };
    explicit BattleSideHead(Side side);

    void setSide(const BattleSideRecord& record, int firstBattleValue); // who acts first

private:
    const Side side_;
    const Ref<SkinBitmap> ground_ = make<SkinBitmap>("component_grid_bg88");
    const Ref<LoadImage> head_;
    const Ref<BaseTextField> name_ = make<BaseTextField>();
    const Ref<BaseTextField> level_ = make<BaseTextField>();
    const Ref<BaseTextField> hearten_ = make<BaseTextField>();
    const Ref<BaseTextField> battVal_ = make<BaseTextField>();
};
