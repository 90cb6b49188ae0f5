#pragma once
#include "runtime/display/Sprite.h"

// One of the two directions in which a ScrollPanel moves its content, with the thin bar that shows how far it is.
//
// The content's own x or y says where it is: 0 while its beginning shows, and less and less as it scrolls on. Speeds
// are in units a frame, of which there are 30 a second.
class ScrollAxis {
public:
    enum Direction { HORIZONTAL, VERTICAL };
    ScrollAxis(DisplayObject& content, Direction direction) : content_(content), direction_(direction) {}

    void setView(double width, double height);
    // These two scroll at once and end all motion.
    void scrollTo(double position);
    void scrollToShow(Point corner); // this point of the content lies at the far end of the view, or before it
    // The content's beginning is gone, so much of it: what can be seen stays where it is, also below a finger.
    void skip(Point dropped);

    bool press(Point finger);          // stops the content, and says whether it was still fast
    double travel(Point finger) const; // how far the finger has gone since the press
    void drag(Point finger);           // the content follows the finger, more slowly beyond its ends
    // Coasts on with this speed. So much of a frame has passed since the last one.
    void release(Point speed, double passed);
    void step(bool dragged); // a frame: coasts, springs back from beyond its ends, and lets the bar come and go
    void halfStep();         // between two frames: as far as the next one will have come by then
    bool isCoasting() const;
    bool isAtRest() const;

    double end() const; // the position at which the content's end shows
    bool hasMoreBefore() const { return isLonger() && position() < 0; }
    bool hasMoreAfter() const { return isLonger() && position() > end(); }
    double leftAfter() const { return isLonger() ? position() - end() : 0; } // below or right of the view

    const Ref<Sprite> bar = make<Sprite>();

private:
    double along(Point point) const { return direction_ == VERTICAL ? point.y : point.x; }
    double position() const;
    void setPosition(double position);
    void show(double position);
    double length() const; // of the content, measured from its origin
    bool isLonger() const { return length() > view_; }
    void springTo(double position);
    void drawBar();
    void showBar(double change);

    DisplayObject& content_;
    const Direction direction_;
    double view_ = 0;
    double position_ = 0; // at the last frame
    double shown_ = 0;    // where the content is now, on whole pixels
    double inertia_ = 0;
    double firstPos_ = 0;      // where the finger was at the press
    double firstPanelPos_ = 0; // where the content was at the press
};
