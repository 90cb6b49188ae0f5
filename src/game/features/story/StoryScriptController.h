#pragma once
#include "core/mvc/IController.h"

class LoadItem;
class StoryScript;

// Fetches the story that the server wants to be played, and all that it shows, and hands it to the player of stories.
class StoryScriptController : public IController {
public:
    // The last one that was asked for counts. One that cannot be read is a notice, and the game goes on.
    void loadStory(int storyId);

    void clear() override { storyId_ = 0; } // what still arrives opens nothing any more

private:
    void onFile(LoadItem& item);
    void onError(LoadItem& item);
    void playStory(const Ref<StoryScript>& story);

    int storyId_ = 0;
};
