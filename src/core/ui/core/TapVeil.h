#pragma once

class DisplayObject;
struct Rect;

// Whoever taps twice means one tap. Where a tap makes something else appear under the finger, this takes the next ones
// for a moment; a tap anywhere else counts.
//
//   TapVeil::cover(*button_);
struct TapVeil {
    static constexpr double SECOND_TAP = 400; // milliseconds; a later tap is meant as a new one
    static constexpr double SAME_SPOT = 24;   // px; two taps of an impatient finger lie no further apart
    static void cover(const DisplayObject& changed, double milliseconds = SECOND_TAP);
    static void cover(const Rect& place, double milliseconds = SECOND_TAP); // in StageLayers::prompt()
    static bool isVeil(const DisplayObject& object);
    static void prolong(DisplayObject& veil); // the finger goes on; any other object is left alone
};
