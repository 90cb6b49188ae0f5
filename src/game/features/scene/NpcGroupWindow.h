#pragma once
#include "core/ui/core/FramedClosablePanel.h"

#include <array>
#include <vector>

class NpcGroupHeadButton;
struct SceneNpcRecord;

// A frame with the heads of some NPCs, as wide as it must be for them.
class NpcGroupWindow : public FramedClosablePanel {
public:
    static constexpr int ITEMMAX = 6; // further NPCs are not shown

    NpcGroupWindow();

    void showInfo(const std::vector<SceneNpcRecord>& npcs);

    const std::array<Ref<NpcGroupHeadButton>, ITEMMAX> buttonsById; // from the left

private:
    const Ref<Sprite> grid_ = make<Sprite>();
};
