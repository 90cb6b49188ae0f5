#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/guildactivities/GuildFunctionRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class Button;
class LoadImage;
struct GuildActivityStateRecord;

// An activity of the guild: what it is and what it brings. On the right is either a button to join, or a word on why
// the player cannot.
class GuildActivityRow : public Sprite, public IDragScrollSurface {
public:
    static constexpr double HEIGHT = 120;

    GuildActivityRow();

    void setData(const GuildFunctionRecord& activity); // its state comes later
    void applyState(const GuildActivityStateRecord& state);

    Callback<void(int activityId)> joinCallBack;

private:
    void showState(const std::string& html);
    void showButton(const std::string& label, bool canJoin);

    const Ref<LoadImage> icon_;
    const Ref<BaseTextField> name_;
    const Ref<BaseTextField> reward_;
    const Ref<BaseTextField> desc_;
    const Ref<BaseTextField> state_;
    const Ref<Button> joinBtn_;
    GuildFunctionRecord definition_;
};
