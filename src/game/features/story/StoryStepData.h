#pragma once
#include "runtime/display/Geometry.h"

#include <optional>
#include <string>

// Somebody who plays in a story.
struct StoryActorData {
    int id = 0;
    std::string body; // his figure, portrait and head have this name
    std::string name;
};

// One step of a story. Which fields count follows from its type, see StoryStepTypes.
struct StoryStepData {
    int type = 0;
    std::optional<StoryActorData> target; // who does it
    int dir = 0;
    int x = 0;
    int y = 0;
    int tox = 0; // where he runs
    int toy = 0;
    int condtion = 0; // which taps lead on
    std::string img;
    std::string msg;
    Rect rect; // on the background
    std::string play;
    int time = 0;  // milliseconds
    int swing = 0; // pixels
    int loop = 0;
};
