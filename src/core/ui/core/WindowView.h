#pragma once
#include "core/mvc/IView.h"
#include "core/mvc/Subscriptions.h"
#include "core/ui/core/BasePanel.h"

// The usual view. It owns one window, and hears of the game only as long as that window is open. A closed window shows
// nothing, so it loads nothing and asks for nothing; it is filled each time it opens.
//
//   class MailPanel : public WindowView {
//   public:
//       MailPanel() : window_(own<MailWindow>()) {}
//
//   private:
//       void onShow() override {
//           heard.add(NotificationIds::NEW_MAIL, {this, &MailPanel::fill});
//           fill();
//       }
//       void fill() { window_->setLetters(controllers().mail().letters()); }
//
//       const Ref<MailWindow> window_;
//   };
class WindowView : public IView {
public:
    void show() override; // opens the window; an open one is filled anew
    void close() override;
    void toggle() { isOpen() ? close() : show(); }
    bool isOpen() const { return owned_ && owned_->parent(); }

protected:
    // Makes the window. Each view does so once, in its constructor; one that hears of the game long before anybody
    // opens it does so in `makeWindow`.
    template <class Window> Ref<Window> own() {
        const Ref<Window> made = make<Window>();
        take(made);
        return made;
    }
    virtual void makeWindow() {}
    virtual void onShow() {}  // the window has opened: subscribe, fill the window, ask the server
    virtual void onClose() {} // the window has closed, whoever has closed it

    Subscriptions heard; // given up when the window closes

private:
    void take(const Ref<BasePanel>& window);
    void onWindowClosed();

    Ref<BasePanel> owned_;
};
