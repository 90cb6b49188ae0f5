/*
 * Passes the name of the called method to notBuilt and does no scene work.
 */
#pragma once
#include "game/features/scene/SceneNpcRecord.h"
#include "game/frame/NotBuilt.h"

class HegemonyCityView : public UnbuiltView {
public:
    // The result is always null, so callers must check it.
    const SceneNpcRecord* lastNpc() const { // whom the player has tapped last
        notBuilt("HegemonyCityView::lastNpc");
        return nullptr;
    }
    void refreshScene() { notBuilt("HegemonyCityView::refreshScene"); }
};
