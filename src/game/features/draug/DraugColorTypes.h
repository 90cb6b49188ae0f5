#pragma once

// GamePropertyKeys::DRAUG_TYPE. The last two cost three times the stones.
struct DraugColorTypes {
    static constexpr int NORMALTYPE = 2;
    static constexpr int PURPLETYPE = 3;
    static constexpr int YELLOWTYPE = 4;
};
