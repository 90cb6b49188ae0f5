#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/display/Sprite.h"

#include <memory>
#include <vector>

// A frame-by-frame film made of pictures, texts and further clips, read from a clip file (docs/formats.md). While it is
// on the stage, it goes on by one frame with each frame of the stage, and from its last frame back to the first. Frames
// count from 1.
class Clip : public Sprite {
    struct Film;

public:
    // Throws DataError for a file that is damaged, or that would cost more than any film needs.
    static Ref<Clip> read(ByteView file);
    explicit Clip(std::shared_ptr<const Film> film); // for `read`

    int frame() const { return frame_; }
    int frameCount() const;
    bool playing() const { return playing_; }
    void play() { playing_ = true; }
    void stop() { playing_ = false; }
    void goToAndPlay(int frame);
    void goToAndStop(int frame);
    // This clip and all clips in it, at any depth, go to frame 1.
    void playAll();
    void stopAll();

    // Called each time that the clip has played up to its last frame. It may be stopped, sent elsewhere, taken off the
    // stage or let go of there.
    Callback<void()> lastFrame;

private:
    void show(int frame);
    void onFrame();
    void advance();

    std::shared_ptr<const Film> film_;
    std::vector<Ref<DisplayObject>> parts_; // what the film places, also when somebody has taken it out
    std::vector<Clip*> clips_;              // those of them that are clips
    int frame_ = 1;
    bool fresh_ = true; // no frame of the stage has shown this one yet
    bool playing_ = true;
};
