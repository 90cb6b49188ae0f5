/*
 * Opens and closes a window in one of two ways: through the panel layer, by its id, or, for a
 * window inside another one, by taking it out of its holder directly.
 */
#include "core/ui/core/BasePanel.h"

#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/DisplayUtil.h"

#include <algorithm>

void BasePanel::show() {
    StageLayers::panel().openPanel(panelId, this);
}

void BasePanel::hide() {
    if (!isChildPanel)
        return StageLayers::panel().closePanel(panelId);
    // The holder's list may have the last reference, so this one keeps the window alive until
    // `closed` has run.
    const Ref<BasePanel> keep(this);
    if (BasePanel* holder = dynamic_cast<BasePanel*>(parent()))
        std::erase(holder->childPanels, keep);
    isChildPanel = false; // the window may open by itself next time
    removeFromParent();
    closed();
}

void BasePanel::toggle() {
    if (parent())
        hide();
    else
        show();
}

void BasePanel::addChildPanel(BasePanel* panel) {
    if (!panel)
        return;
    if (std::find(childPanels.begin(), childPanels.end(), panel) == childPanels.end())
        childPanels.push_back(panel);
    panel->setPosition(0, 0);
    panel->isChildPanel = true;
    DisplayUtil::bringToFront(this, panel);
}

void BasePanel::bringToFront() {
    if (!isChildPanel)
        StageLayers::panel().bringToFront(panelId, this);
}
