#pragma once

// The values of GamePropertyKeys::DRAUG_TYPE. To refine a draug of the last two types takes three times the stones.
struct DraugColorTypes {
    static constexpr int NORMALTYPE = 2;
    static constexpr int PURPLETYPE = 3;
    static constexpr int YELLOWTYPE = 4;
};
