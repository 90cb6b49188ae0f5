#include "game/features/scene/NpcGroupPanel.h"

#include "game/features/hud/MainHudView.h"
#include "game/features/quest/QuestTrackBar.h"
#include "game/features/scene/NpcGroupWindow.h"
#include "game/features/scene/SceneController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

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
    SceneController& scenes = ControllerRegistry::instance().scene();
    if (!scenes.findingWay())
        return;
    if (const Ref<QuestRecord> quest = ViewManager::instance().mainHud().questTrack().data())
        window_->tapQuestNpc(quest->acceptTarget.targetId, quest->submitTarget.targetId);
    scenes.endWay(); // from here the player chooses himself
}
