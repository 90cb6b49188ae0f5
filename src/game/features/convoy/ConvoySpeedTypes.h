#pragma once

// How a crossing is made shorter: CG_QUICK_FINISH_CONVOY, and the buttons for it.
struct ConvoySpeedTypes {
    static constexpr int CONVOY_SPEED = 1;
    static constexpr int CONVOY_SPEEDFINISH = 2; // at once
};
