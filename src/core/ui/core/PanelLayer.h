#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

#include <cstdint>
#include <map>

class BasePanel;

// The layer of the feature windows, by panel id. Opening one closes the one opened before, through its view.
class PanelLayer : public Sprite, public IMouseBlocker {
public:
    void openPanel(uint32_t panelId, BasePanel* panel);
    void closePanel(uint32_t panelId);
    bool isPanelOpen(uint32_t panelId) const;
    bool isAnyPanelOpen() const;
    BasePanel* openedLast() const; // as long as that window is open
    void closeAll();               // each through its own view
    void bringToFront(uint32_t panelId, BasePanel* panel);

private:
    Weak<BasePanel> lastOpenPanel_;
    std::map<uint32_t, Ref<BasePanel>> viewsList_;
};
