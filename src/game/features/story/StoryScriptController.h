#pragma once
#include "core/mvc/IController.h"

class LoadItem;
class StoryScript;

// Loads the story that the server wants to be played, with all its files, and hands it to the StoryPlayerView. A story
// that comes during a battle begins after it.
class StoryScriptController : public IController {
public:
    // A story replaces the one that is still loading. Where the file cannot be read, the player gets a notice and the
    // game goes on.
    void loadStory(int storyId);
    void playStoryIfPending(); // the player has left a battle

    void clear() override; // a story that still loads or waits does not open any more

private:
    void onFile(LoadItem& item);
    void onError(LoadItem& item);
    void playStory(const Ref<StoryScript>& story);

    int storyId_ = 0;
    bool isPending_ = false; // until the end of a battle
};
