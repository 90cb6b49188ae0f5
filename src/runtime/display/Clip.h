#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/display/Sprite.h"

#include <string>
#include <vector>

// A frame-by-frame film made of pictures, texts and further clips, read from a clip file (docs/formats.md). It plays
// with the stage's frames while it is on the stage. Frames count from 1.
class Clip : public Sprite {
public:
    // Throws DataError for a file that is damaged or would cost more than Picture::MAX_PIXELS.
    static Ref<Clip> read(ByteView file);

    int frame() const { return frame_; }
    int frameCount() const { return frameCount_; }
    bool playing() const { return playing_; }
    void play();
    void stop();
    void goToAndPlay(int frame);
    void goToAndStop(int frame);
    // This clip and all clips in it, at any depth.
    void playAll();
    void stopAll(); // at frame 1

    // Called each time the last frame is reached.
    Callback<void()> lastFrame;

private:
    struct Data;
    explicit Clip(std::shared_ptr<const Data> data);
    void show(int frame);
    void step();

    std::shared_ptr<const Data> data_;
    int frame_ = 1;
    int frameCount_ = 1;
    bool playing_ = true;
};
