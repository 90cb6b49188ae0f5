#pragma once

// How a draug is refined; the windows for it have the same numbers.
struct DraugSiftTypes {
    static constexpr int NORMALSIFT = 1; // once
    static constexpr int BATCHSIFT = 2;

    static constexpr int NORMALSIFTPANEL = 1;
    static constexpr int BATCHSIFTPANEL = 2;
};
