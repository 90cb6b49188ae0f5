#pragma once
#include "game/features/tutor/TutorTargets.h"
#include "runtime/display/Geometry.h"

#include <optional>
#include <string>

// What a step of a guide points at.
struct TutorPointer {
    TutorTargets::Target target;
    int index = 0;
    std::optional<Point> part{}; // where the light begins within a target that is larger

    DisplayObject* find() const;
};

struct TutorStepTargets {
    static std::optional<TutorPointer> of(int tutorId, int step);      // nothing when only words are shown
    static std::optional<TutorPointer> named(const std::string& name); // by a name of the script
};
