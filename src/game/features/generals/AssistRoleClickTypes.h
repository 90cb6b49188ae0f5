#pragma once

// What a tap in the chooser of assistants is for.
struct AssistRoleClickTypes {
    static constexpr int ROLEDWLCLICK = 1;     // another general is chosen
    static constexpr int POSITIONDWLCLICK = 3; // another position is chosen
    static constexpr int FIGHT = 5;
};
