/*
 * Keeps the windows by panel id, with weak references to the one opened last and the one closed
 * last. Opening first has the previous window closed by its view, then lists and adds the new one;
 * closing takes a window off the list and the display and reports it through `closed`. Views and
 * handlers may call back into this layer, so strong references and a copy of the map outlast those
 * calls.
 */
#include "core/ui/core/PanelLayer.h"

#include "core/ui/core/BasePanel.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/DisplayUtil.h"
#include "runtime/time/Clock.h"

#include <algorithm>

namespace {

// A view that is closed may let go of its window and of itself.
void closeThroughView(const Ref<BasePanel>& panel) {
    if (const Ref<IView> view = panel->ownerView())
        view->close();
}

} // namespace

void PanelLayer::openPanel(uint32_t panelId, BasePanel* panel) {
    const Ref<BasePanel> opened = panel;
    if (const Ref<BasePanel> last = lastOpenPanel_.get(); last && last != opened)
        closeThroughView(last);
    viewsList_.try_emplace(panelId, opened);
    lastOpenPanel_ = opened;
    // A window that is shown again while it is open keeps its first time.
    if (!opened->parent())
        opened->openedAt = Clock::milliseconds();
    DisplayUtil::addBottom(this, opened);
    if (opened->modal && StageLayers::isLarge())
        DisplayUtil::drawRect(this, StageLayers::window(), 0.6);
}

void PanelLayer::closePanel(uint32_t panelId) {
    if (StageLayers::isLarge())
        drawing().clear();
    const auto found = viewsList_.find(panelId);
    if (found == viewsList_.end())
        return;
    const Ref<BasePanel> panel = found->second;
    // The entry goes before `closed` runs, so that a handler can open the same id again and its
    // new entry stays.
    viewsList_.erase(found);
    lastClosedPanel_ = panel;
    panel->closedAt = Clock::milliseconds();
    panel->removeFromParent();
    panel->closed(); // may open the next one
}

bool PanelLayer::isPanelOpen(uint32_t panelId) const {
    const auto found = viewsList_.find(panelId);
    return found != viewsList_.end() && found->second->parent();
}

bool PanelLayer::isAnyPanelOpen() const {
    return std::ranges::any_of(viewsList_, [](const auto& entry) { return entry.second->parent(); });
}

BasePanel* PanelLayer::openedLast() const {
    return lastOpenPanel_ && lastOpenPanel_->parent() ? lastOpenPanel_.get() : nullptr;
}

BasePanel* PanelLayer::justClosed() const {
    constexpr double LATE = 10'000; // milliseconds
    return lastClosedPanel_ && Clock::milliseconds() < lastClosedPanel_->closedAt + LATE ? lastClosedPanel_.get()
                                                                                         : nullptr;
}

void PanelLayer::closeAll() {
    // Cleared first, or a window that opens during the loop would have the last one closed once
    // more.
    lastOpenPanel_ = nullptr;
    // Closing changes `viewsList_`, so the loop runs over a copy, which also keeps the windows
    // alive.
    const std::map<uint32_t, Ref<BasePanel>> open = viewsList_;
    for (const auto& [panelId, panel] : open)
        panel->ownerView() ? closeThroughView(panel) : panel->hide();
    // If id 7 still has the window from the copy, the entry goes; if it has another one by now, it
    // stays.
    std::erase_if(viewsList_, [&](const auto& entry) { // windows that have opened meanwhile stay
        const auto found = open.find(entry.first);
        return found != open.end() && found->second == entry.second;
    });
}

void PanelLayer::bringToFront(uint32_t panelId, BasePanel* panel) {
    if (!viewsList_.contains(panelId))
        return;
    DisplayUtil::bringToFront(this, panel);
    panel->setAlpha(1);
}
