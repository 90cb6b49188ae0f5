#pragma once
#include "core/mvc/IController.h"

class LoadItem;
class StoryScript;

// Loads the story that the server wants to be played, with all its files, and hands it to the StoryPlayerView.
class StoryScriptController : public IController {
public:
    // A story replaces the one that is still loading. Where the file cannot be read, the player gets a notice and the
    // game goes on.
    void loadStory(int storyId);

    void clear() override { storyId_ = 0; } // a story that still loads does not open any more

private:
    void onFile(LoadItem& item);
    void onError(LoadItem& item);
    void playStory(const Ref<StoryScript>& story);

    int storyId_ = 0;
};
