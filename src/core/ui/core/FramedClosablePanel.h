#pragma once
#include "core/ui/core/BasePanel.h"

#include <string>

class Button;

// A frame with a close button, as large as its style says: what NPCs say and offer.
class FramedClosablePanel : public BasePanel, public IClickable {
public:
    FramedClosablePanel();

    // Gives the frame its size. A frame that still stands at (0, 0) goes to the middle of the screen, any other one to
    // the place that is given.
    void setStyleName(const std::string& name);
    void onClick() override {} // taps on the frame end here

protected:
    virtual void resizeFrame(double w, double h);
    virtual void updatePosition(double x, double y);
    virtual void onCloseClick();

    const Ref<Button> closeBtn;
    const Ref<Shape> frame = make<Shape>();
};
