#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/mvc/IView.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <cstdint>
#include <vector>

// The base of every window: it opens and closes itself in the panel layer under its id (PanelIds).
class BasePanel : public Sprite, public IMouseBlocker {
public:
    uint32_t panelId = 0;
    bool modal = true; // on large screens, the window darkens what lies behind it
    bool isChildPanel = false;
    double openedAt = 0; // when it has last opened, in milliseconds of the Clock
    double closedAt = 0;

    virtual void show();
    virtual void hide();
    void toggle();
    void addChildPanel(BasePanel* panel); // the other window opens inside this one
    void bringToFront();
    virtual bool pressEnabled() { return true; }

    // The view that owns the window and closes it.
    IView* ownerView() const { return owner_; }
    void setOwnerView(IView* view) { owner_ = view; }
    Callback<void()> closed; // the window has left the display, whoever has closed it

protected:
    std::vector<Ref<BasePanel>> childPanels;

private:
    Weak<IView> owner_;
};
