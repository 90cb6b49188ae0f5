#pragma once
#include "core/ui/core/WindowView.h"

#include <vector>

class NpcGroupWindow;
struct SceneNpcRecord;

// Lets the player choose one of the NPCs at a building for a talk. When the hero has found his way to one of them by
// himself, that talk begins at once.
class NpcGroupPanel : public WindowView {
public:
    NpcGroupPanel();

    void setNpcs(const std::vector<SceneNpcRecord>& npcs); // opens the window for them
    Sprite& displayRoot() const;

private:
    void autoFindWay();

    const Ref<NpcGroupWindow> window_;
};
