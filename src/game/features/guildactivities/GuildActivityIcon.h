#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/guildactivities/GuildFunctionRecord.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class LoadImage;

// A place for something that a guild can do: grey until the guild is of the level that it takes. Held, it tells of it.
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
