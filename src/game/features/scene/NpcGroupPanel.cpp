/*
 * Opens the window, fills it with the NPCs, and then taps the head of the one to whom the hero's
 * way leads, if he is there.
 */
#include "game/features/scene/NpcGroupPanel.h"

#include "game/features/scene/NpcGroupHeadButton.h"
#include "game/features/scene/NpcGroupWindow.h"
#include "game/features/scene/SceneController.h"
#include "game/frame/ControllerRegistry.h"

NpcGroupPanel::NpcGroupPanel() : window_(own<NpcGroupWindow>()) {}

void NpcGroupPanel::setNpcs(const std::vector<SceneNpcRecord>& npcs) {
    show();
    window_->showInfo(npcs);
    autoFindWay();
}

Sprite& NpcGroupPanel::displayRoot() const {
    return *window_;
}

void NpcGroupPanel::autoFindWay() {
    SceneController& scenes = controllers().scene();
    const std::optional<int> wanted = scenes.way().npcId();
    scenes.endWay();
    // Without a wanted NPC the optional is empty and equals no id, not even the -1 of an empty
    // button.
    for (const Ref<NpcGroupHeadButton>& button : window_->buttonsById)
        if (button->npcId() == wanted)
            return button->onClick();
}
