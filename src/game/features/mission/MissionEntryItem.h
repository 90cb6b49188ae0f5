#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/mission/MissionRecord.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class LoadImage;
class SkinBitmap;
class StarRating;

// A mission in the list: its picture, its name, how many of its stars the player has, and a lock as long as he cannot
// enter. An elite mission tells when he can.
class MissionEntryItem : public Sprite, public IClickable, public ILongPressTip, public IDragScrollSurface {
public:
    explicit MissionEntryItem(const Ref<MissionRecord>& mission);

    MissionRecord& mission() const { return *mission_; }
    void refresh();

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    const Ref<MissionRecord> mission_;
    const Ref<SkinBitmap> ground_;
    const Ref<LoadImage> iconImage_;
    const Ref<StarRating> star_;
    const Ref<BaseTextField> name_;
    const Ref<SkinBitmap> lock_;
};
