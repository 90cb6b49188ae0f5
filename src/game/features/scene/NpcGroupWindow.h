#pragma once
#include "core/ui/core/FramedClosablePanel.h"

#include <array>
#include <vector>

class NpcGroupHeadButton;
struct SceneNpcRecord;

// A frame as wide as there are NPCs, with the head of each.
class NpcGroupWindow : public FramedClosablePanel {
public:
    static constexpr int ITEMMAX = 6; // further NPCs are not shown

    NpcGroupWindow();

    void showInfo(const std::vector<SceneNpcRecord>& npcs);

    const std::array<Ref<NpcGroupHeadButton>, ITEMMAX> buttonsById; // from the left

private:
    const Ref<Sprite> grid_ = make<Sprite>();
};
