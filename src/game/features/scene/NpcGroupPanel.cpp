#include "game/features/scene/NpcGroupPanel.h"

#include "game/features/hud/MainHudView.h"
#include "game/features/quest/QuestTrackBar.h"
#include "game/features/scene/NpcGroupWindow.h"
#include "game/features/scene/SceneController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

NpcGroupPanel::NpcGroupPanel() : ui_(make<NpcGroupWindow>()) {
    ui_->setOwnerView(this);
}

NpcGroupPanel::~NpcGroupPanel() = default;

void NpcGroupPanel::setNpcs(const std::vector<SceneNpcRecord>& npcs) {
    show();
    ui_->showInfo(npcs);
    autoFindWay();
}

void NpcGroupPanel::show() {
    ui_->show();
}

void NpcGroupPanel::close() {
    ui_->hide();
}

Sprite& NpcGroupPanel::displayRoot() const {
    return ui_->content();
}

void NpcGroupPanel::autoFindWay() {
    if (!ControllerRegistry::instance().scene().findingWay())
        return;
    if (const Ref<QuestRecord> quest = ViewManager::instance().mainHud().questTrack().data())
        ui_->tapQuestNpc(quest->acceptTarget.targetId, quest->submitTarget.targetId);
}
