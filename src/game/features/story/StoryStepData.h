#pragma once
#include "runtime/display/Geometry.h"

#include <optional>
#include <string>

// Who plays in a story.
struct StoryActorData {
    int id = 0;
    std::string body; // the name of the figure, the portrait and the head
    std::string name;
};

// One step of a story. Which fields count follows from its type, see StoryStepTypes.
struct StoryStepData {
    int type = 0;
    std::optional<StoryActorData> target; // the figure that the step is about
    int dir = 0;
    int x = 0;
    int y = 0;
    int tox = 0; // where the figure runs
    int toy = 0;
    int condtion = 0; // which taps lead on: StoryStepTypes::CONDTION_...
    std::string img;
    std::string msg;
    Rect rect; // on the background, for CONDTION_CLICK_RECT
    std::string play;
    int time = 0;  // milliseconds
    int swing = 0; // pixels
    int loop = 0;
};
