#pragma once
#include "runtime/display/Bitmap.h"

#include <string>

// A row of stars, some of them lit.
class StarRating : public Bitmap {
public:
    static constexpr int WIDTH = 43; // of one star
    static constexpr int HEIGHT = 41;
    static constexpr const char* LIGHTSTAR = "component_star_light";
    static constexpr const char* BLACKSTAR = "component_star_black";

    explicit StarRating(int places);
    void setStyleName(const std::string& name); // the place only
    void setMaxStars(int places);               // an empty row again
    // Draws the first `max` stars anew; with 0 the row becomes empty.
    void update(int count, int max);
};
