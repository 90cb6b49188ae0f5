#pragma once
#include "core/ui/core/WindowPanel.h"

// The window or screen that a view owns, as the view knows it. A feature's own interface adds the operations that its
// view calls.
//
//   class IGuildListUi : public IPanelUi { public: virtual void showGuilds(...) = 0; };
//   class GuildListWindow : public PanelUi<IGuildListUi> { ... };
class IPanelUi {
public:
    virtual ~IPanelUi() = default;

    virtual Sprite& content() = 0; // what is put on the display
    virtual void hide() = 0;
    virtual void show() = 0;
    virtual void clear() = 0; // forget what it shows
    virtual IView* ownerView() const = 0;
    virtual void setOwnerView(IView* view) = 0; // who closes it when another window opens
};

// A window that bears such an interface.
template <class Ui, class Window = WindowPanel> class PanelUi : public Window, public Ui {
public:
    using Window::Window;

    Sprite& content() override { return *this; }
    void hide() override { Window::hide(); }
    void show() override { Window::show(); }
    IView* ownerView() const override { return Window::ownerView(); }
    void setOwnerView(IView* view) override { Window::setOwnerView(view); }
};
