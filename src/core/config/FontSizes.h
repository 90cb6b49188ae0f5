#pragma once

// The sizes of all texts.
struct FontSizes {
    static constexpr int FONT_SIZE_BIG = 28;
    static constexpr int FONT_SIZE_NORMAL = 20;
    static constexpr int FONT_SIZE_SMALLL = 18;
    static constexpr int FONT_SIZE_SMALLL_BEST = 16;
    static constexpr int FONT_SIZE_SHORT = 14;
    static constexpr int FONT_SIZE_LITE = 12;
};

// How much an icon grows to fill a larger cell: the icon's size, then the cell's.
struct IconScaleFactors {
    static constexpr double s40_88 = 2.2;
    static constexpr double s128_150 = 1.17;
    static constexpr double s72_88 = 1.21;
};
