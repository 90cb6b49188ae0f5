/*
 * Puts the animated words on the panel layer; the clip is made at the first show and kept for
 * later ones.
 */
#include "game/features/scene/AutoPathTipIndicator.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"

void AutoPathTipIndicator::show() {
    if (clip_) {
        clip_->play();
    } else {
        clip_ = Effect::fetch();
        clip_->load(ResourcePaths::AUTOFINDWAYTIPS);
        add(clip_);
    }
    StageLayers::panel().add(this);
    // The size is fixed, so the place is right before the clip has loaded.
    setPosition((StageLayers::WIN_WIDTH - width()) / 2, (StageLayers::WIN_HEIGHT - height()) / 2 - 50);
}

void AutoPathTipIndicator::close() {
    removeFromParent();
    if (clip_)
        clip_->stop();
}
