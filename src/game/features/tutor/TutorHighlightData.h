#pragma once
#include <string>
#include <vector>

// One element of a step as the tutorial's script has it. With a text it is a hint, without one a light around what is
// to be touched.
struct TutorHighlightData {
    // A light without a size takes that of its target. A hint counts from its step's light; without a place it stands
    // behind the light's arrow.
    int x = 0;
    int y = 0;
    int w = 0; // of a hint: where its lines end; 0 for a single one
    int h = 0;
    std::string lightText;   // the hint's language key
    std::string type;        // of the light's frame: TutorConstants::LIGHT_CIRCLE, else a rectangle
    std::string arrowDir;    // where the arrow stands: TutorConstants::LEFT ...
    std::string lightTarget; // a target by its name, in place of the one that the step has anyway
    bool dimScreen = true;   // all around is darker, and cannot be touched
};

using TutorStep = std::vector<TutorHighlightData>;
