#pragma once
#include "core/ui/core/BasePanel.h"

#include <string>

class Button;

// A frame with a close button, as large as its style says: what NPCs say and offer.
class FramedClosablePanel : public BasePanel, public IClickable {
public:
    FramedClosablePanel();

    // Its size. Its place too, if it has left (0, 0) before; else it goes to the middle of the screen.
    void setStyleName(const std::string& name);
    void onClick() override {} // taps on the frame end here

protected:
    virtual void resizeFrame(double w, double h);
    virtual void updatePosition(double x, double y);
    virtual void onCloseClick();

    const Ref<Button> closeBtn;
    const Ref<Shape> frame = make<Shape>();
};
