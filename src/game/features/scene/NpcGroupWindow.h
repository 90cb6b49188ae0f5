#pragma once
#include "core/ui/core/FramedClosablePanel.h"
#include "game/features/scene/INpcGroupUi.h"

#include <array>

class NpcGroupHeadButton;

// A frame as wide as there are NPCs, with the head of each.
class NpcGroupWindow : public PanelUi<INpcGroupUi, FramedClosablePanel> {
public:
    static constexpr int ITEMMAX = 6; // who comes later is not shown

    NpcGroupWindow();

    void showInfo(const std::vector<SceneNpcRecord>& npcs) override;
    void tapQuestNpc(int acceptNpcId, int submitNpcId) override;
    void clear() override {}

    const std::array<Ref<NpcGroupHeadButton>, ITEMMAX> buttonsById; // from the left

private:
    const Ref<Sprite> grid_ = make<Sprite>();
};
