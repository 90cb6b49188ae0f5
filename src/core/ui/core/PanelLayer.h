#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

#include <cstdint>
#include <map>

class BasePanel;

// The layer of the features' windows, each known by its panel id. A window that opens closes the one before it, through
// the view of that one.
class PanelLayer : public Sprite, public IMouseBlocker {
public:
    void openPanel(uint32_t panelId, BasePanel* panel);
    void closePanel(uint32_t panelId);
    bool isPanelOpen(uint32_t panelId) const;
    bool isAnyPanelOpen() const;
    BasePanel* openedLast() const; // nothing when that window has closed
    BasePanel* justClosed() const; // as long as an answer for that window may still be on its way
    void closeAll();               // closes each window, through its view where it has one
    void bringToFront(uint32_t panelId, BasePanel* panel);

private:
    Weak<BasePanel> lastOpenPanel_;
    Weak<BasePanel> lastClosedPanel_;
    std::map<uint32_t, Ref<BasePanel>> viewsList_;
};
