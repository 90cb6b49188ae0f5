#pragma once

struct Rect;

// Whoever taps twice means one tap. Where a tap makes something else appear under the finger, this takes the next ones
// for a moment; a tap anywhere else counts.
//
//   TapVeil::cover(button.bounds(&StageLayers::prompt()));
struct TapVeil {
    static constexpr double SECOND_TAP = 400; // milliseconds in which it may come
    static constexpr double SAME_SPOT = 24;   // px: so far apart may two taps of an impatient finger be
    static void cover(const Rect& place, double milliseconds = SECOND_TAP);
};
