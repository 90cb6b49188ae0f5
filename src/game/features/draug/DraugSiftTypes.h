#pragma once

// How a draug is refined.
struct DraugSiftTypes {
    static constexpr int NORMALSIFT = 1; // once
    static constexpr int BATCHSIFT = 2;  // ten times
};
