#pragma once

// The ways to shorten a crossing, as CG_QUICK_FINISH_CONVOY names them.
struct ConvoySpeedTypes {
    static constexpr int CONVOY_SPEED = 1;
    static constexpr int CONVOY_SPEEDFINISH = 2; // at once
};
