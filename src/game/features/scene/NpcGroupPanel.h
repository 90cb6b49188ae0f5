#pragma once
#include "core/ui/core/WindowView.h"

#include <vector>

class NpcGroupWindow;
struct SceneNpcRecord;

// Lets the player choose whom he talks to among those who stand at one building. When the hero has found his way by
// himself, it chooses the one whom he was looking for.
class NpcGroupPanel : public WindowView {
public:
    NpcGroupPanel();

    void setNpcs(const std::vector<SceneNpcRecord>& npcs); // shows them
    Sprite& displayRoot() const;

private:
    void autoFindWay();

    const Ref<NpcGroupWindow> window_;
};
