#pragma once
#include "runtime/display/Damage.h"
#include "runtime/display/Placing.h"

class Picture;
class Stage;

// The pixels of a stage. They are kept from frame to frame, and only what has changed is painted again.
class Frame {
public:
    explicit Frame(Stage& stage);
    ~Frame();
    void resize(); // to the stage's size

    const std::vector<Rect>& update();
    const Picture& picture() const { return *picture_; }
    void add(const Area& damage) { damage_.add(damage); }

private:
    void damageAll();

    Stage& stage_;
    Ref<Picture> picture_;
    Damage damage_;
    MaskedObjects masked_;
    std::vector<Rect> painted_;
    uint32_t drawnPictures_ = 0;
};
