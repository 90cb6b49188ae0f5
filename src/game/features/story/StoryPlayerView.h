#pragma once
#include "core/mvc/IView.h"
#include "runtime/time/Tween.h"

class StoryScenePlayer;
class StoryScript;
struct StoryStepData;

// Plays a story above whatever scene the player is in, and brings him back there. It goes on by itself, after the time
// of a step or at once, or with a tap.
class StoryPlayerView : public IView {
public:
    StoryPlayerView();

    void playSteps(const Ref<StoryScript>& story); // one that still plays is over
    void show() override;                          // once it has begun
    void close() override;                         // wherever it is: the server hears that it is over
    void clear() override;

private:
    bool nextStep(); // whether a group has been played and the story goes on
    void begin(const StoryStepData& step);
    void nextStepAfter(int milliseconds);
    void onTap(int kind);

    const Ref<StoryScenePlayer> scene_;
    Ref<StoryScript> story_; // as long as it plays
    int nextGroup_ = 0;
    const StoryStepData* step_ = nullptr; // the last one that has begun
    bool isShown_ = false;
    Tween wait_;
};
