/*
 * Shows the player's battle force with the server's advice and leads to the feature whose entry is
 * tapped. onShow fills the window from guideList, and each PROP_CHANGE refreshes the force alone.
 * A tap goes through openFeature, which handles some numbers itself and passes the others to
 * AdvisedFeature, and the returned panel id decides which sound is played.
 */
#include "game/features/player/BattlePowerGuidePanel.h"

#include "core/config/NotificationIds.h"
#include "core/config/SoundEffectIds.h"
#include "core/sound/SoundManager.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"
#include "game/config/PanelIds.h"
#include "game/features/eudemon/EudemonMapView.h"
#include "game/features/oil/OilMessages.h"
#include "game/features/player/AdvisedFeature.h"
#include "game/features/player/BattleForceGuideWindow.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/role/RolePanel.h"
#include "game/features/skillstones/SkillStonePanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

namespace {

// Opens or closes the feature that an entry advises. Returns the same as AdvisedFeature::toggle.
int openFeature(int funcId) {
    switch (funcId) {
    case 5:
        views().skillStone().toggle();
        return 0;
    case 6:
        views().eudemonMap().show();
        return 0;
    case 8:
        // The server's answer opens this window, so a message is sent instead of a toggle, and
        // none when the window is already open.
        if (!StageLayers::panel().isPanelOpen(PanelIds::TWELVEHERO))
            OilMessages::CG_OPEN_OIL_BATTLE_PANEL();
        return 0;
    case 12:
        views().role().showPage(PanelIds::ROLE_GEM_BOX);
        return 0;
    case 13:
    case 14:
        views().role().showPage(PanelIds::ROLE_INFO_BOX);
        return PanelIds::ROLEINFO;
    }
    return AdvisedFeature::toggle(funcId);
}

} // namespace

BattlePowerGuidePanel::BattlePowerGuidePanel() : window_(own<BattleForceGuideWindow>()) {
    window_->entryCallback = {this, &BattlePowerGuidePanel::onClick};
}

void BattlePowerGuidePanel::onShow() {
    heard.add(NotificationIds::PROP_CHANGE, {this, &BattlePowerGuidePanel::showBattleForce});
    showBattleForce();
    window_->refreshAll(guideList);
}

void BattlePowerGuidePanel::showBattleForce() {
    const PropertyMap& player = controllers().playerProps().playerPropMap;
    window_->setBattleForce(player[GamePropertyKeys::BATTLE_FORCE].toInt());
}

void BattlePowerGuidePanel::onClick(int funcId) {
    const int window = openFeature(funcId);
    // Asked after the toggle, so the answer is the new state: a window just opened gives the
    // opening sound, one just closed the closing sound.
    const bool isOpen = StageLayers::panel().isPanelOpen(uint32_t(window));
    SoundManager::playAudio(isOpen ? SoundEffectIds::OPEN_PANEL : SoundEffectIds::CLOSE_PANEL);
}
