#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/load/LoadItem.h"
#include "core/ui/core/StyledSprite.h"
#include "runtime/display/Clip.h"

#include <string>

// An animation clip that is loaded when it is needed: a figure's body, a moving part of a scene. A path has one clip
// for all, so the image that asked for it last shows it.
class ClipImage : public StyledSprite, public ILongPressTip {
public:
    // Sends a clip and all clips in it to their first frame, where they stop or from where they play.
    static void setMoveclip(Clip* clip, bool stop = true);

    // `done` may be called before this returns. A clip that cannot be loaded leaves everything as it was until it
    // comes.
    void load(const std::string& path, const Callback<void(Clip&)>& done = {}, int priority = 0);
    Clip* clip() const { return mc_; }
    void destroy(); // takes the clip away

    Callback<void()> tipShowCallBack; // a long press begins
    Callback<void()> tipHideCallBack; // the long press ends

    void showLongPressTip() override { tipShowCallBack(); }
    void hideLongPressTip() override { tipHideCallBack(); }

private:
    void onLoaded(LoadItem& item);
    void onError(LoadItem& item);
    void clear();

    std::string resPath_;
    Ref<Clip> mc_;
    Callback<void(Clip&)> loadCompleteCallBack_;
};
