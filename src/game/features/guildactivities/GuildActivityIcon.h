#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/guildactivities/GuildFunctionRecord.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class LoadImage;

// The picture of an activity. It is grey until the guild has reached the level that the activity needs. A long press
// explains the activity.
class GuildActivityIcon : public Sprite, public ILongPressTip {
public:
    GuildActivityIcon();

    void setData(const GuildFunctionRecord& activity); // one without an id leaves the place empty
    void applyLevel(int guildLevel);

    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    void showLook();

    const Ref<LoadImage> icon_;
    const Ref<BaseTextField> name_;
    GuildFunctionRecord activity_;
    int guildLevel_ = 0;
};
