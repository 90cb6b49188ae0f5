#pragma once
#include "core/mvc/IView.h"
#include "runtime/time/Tween.h"

class StoryScenePlayer;
class StoryScript;
struct StoryStepData;

// Plays a story above whatever scene the player is in, and shows that scene again afterwards. The next step of the
// story comes at once, after the time of the last one, or with a tap.
class StoryPlayerView : public IView {
public:
    StoryPlayerView();

    void playSteps(const Ref<StoryScript>& story); // ends the story that still plays
    void show() override;
    void close() override; // ends the story wherever it is, and tells the server so
    void clear() override;

private:
    bool nextStep(); // plays the next group of steps; false when there is none, or the story has ended
    void begin(const StoryStepData& step);
    void nextStepAfter(int milliseconds);
    void onTap(int kind);

    const Ref<StoryScenePlayer> scene_;
    Ref<StoryScript> story_; // the one that plays
    int nextGroup_ = 0;
    const StoryStepData* step_ = nullptr; // the last step that has begun
    bool isShown_ = false;
    Tween wait_;
};
