#pragma once
#include <cstdint>
#include <string>

// The colours of texts, and what colour a grade of quality has. All can be read on dark lacquer.
struct QualityColors {
    static constexpr uint32_t WHITE = 0xFFEDC4; // grade 0: a warm white
    static constexpr uint32_t WHITE2 = 0xFFFFFF;
    static constexpr uint32_t GREEN = 0x00FF00; // grade 1
    static constexpr uint32_t GREEN2 = 0x32CD32;
    static constexpr uint32_t BLUE = 0x4FA8FF;   // grade 2
    static constexpr uint32_t PURPLE = 0xC88BFF; // grade 3
    static constexpr uint32_t ORANGE = 0xFF8400; // grade 4
    static constexpr uint32_t ROSE_RED = 0xFF6699;
    static constexpr uint32_t YELLOW = 0xFFFF00;  // grade 6
    static constexpr uint32_t YELLOW2 = 0xFFD200; // grade 7
    static constexpr uint32_t RED = 0xFF5A46;     // grade 5
    static constexpr uint32_t GOLD = 0xC5BA9C;
    static constexpr uint32_t GRAY = 0x9A9084;
    static constexpr uint32_t MONEY = ORANGE;
    static constexpr uint32_t PROPERTY_NAME = YELLOW2;
    static constexpr uint32_t PROPERTY_VALUE = WHITE;

    static uint32_t getColorByType(int grade);
    static uint32_t getFateColor(int grade);               // fates of grade 0 are grey
    static std::string getColorNameByColorType(int grade); // only grades 0 to 4 have a name
};
