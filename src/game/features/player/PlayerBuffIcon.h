#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/player/BuffRecord.h"
#include "runtime/display/Sprite.h"

class LoadImage;

// The picture of one buff. While a finger holds it, a tip tells what the buff does.
class PlayerBuffIcon : public Sprite, public ILongPressTip, public IClickable {
public:
    PlayerBuffIcon();
    static Ref<PlayerBuffIcon> getbuff(); // from the pool

    void setData(const Ref<BuffRecord>& buff);
    void release(); // back to the pool

    void showLongPressTip() override;
    void hideLongPressTip() override;
    void onClick() override {}

private:
    Ref<BuffRecord> data_;
    const Ref<LoadImage> image_;
};
