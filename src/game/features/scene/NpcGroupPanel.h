#pragma once
#include "core/mvc/IView.h"

#include <vector>

class INpcGroupUi;
class Sprite;
struct SceneNpcRecord;

// Lets the player choose whom he talks to among those who stand at one building. While the hero finds his way by
// himself, it chooses the one whom his quest is about.
class NpcGroupPanel : public IView {
public:
    NpcGroupPanel();
    ~NpcGroupPanel() override;

    void setNpcs(const std::vector<SceneNpcRecord>& npcs); // shows them
    void show() override;
    void close() override;
    void clear() override {}
    Sprite& displayRoot() const;

private:
    void autoFindWay();

    const Ref<INpcGroupUi> ui_;
};
