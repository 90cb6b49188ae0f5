#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/guildactivities/GuildFunctionRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class Button;
class LoadImage;
struct GuildActivityStateRecord;

// One thing that a guild does together: what it is and what it brings. On the right there is either a button to join
// in, or a word on why one cannot.
class GuildActivityRow : public Sprite, public IDragScrollSurface {
public:
    static constexpr double HEIGHT = 120;

    GuildActivityRow();

    void setData(const GuildFunctionRecord& activity); // it waits for its state
    void applyState(const GuildActivityStateRecord& state);

    Callback<void(int activityId)> joinCallBack;

private:
    Ref<BaseTextField> addText(const char* style);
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
