#pragma once
#include "runtime/display/Bitmap.h"

#include <string>

// A row of stars, some of them lit.
class StarRating : public Bitmap {
public:
    static constexpr int WIDTH = 43; // the distance from one star to the next
    static constexpr int HEIGHT = 41;
    static constexpr const char* LIGHTSTAR = "component_star_light";
    static constexpr const char* BLACKSTAR = "component_star_black";

    explicit StarRating(int places);
    void setStyleName(const std::string& name); // counts only for the place
    void setMaxStars(int places);               // empties the row, which then has room for so many stars
    // Draws the first `max` stars anew; with 0 the row becomes empty.
    void update(int count, int max);
};
