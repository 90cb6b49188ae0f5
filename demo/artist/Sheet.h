#pragma once
#include "runtime/display/Picture.h"

#include <string>
#include <vector>

// Pictures side by side with their names, to look at.
struct SheetEntry {
    std::string name;
    std::vector<Ref<Picture>> pictures; // more than one of an animation
};
Ref<Picture> sheetOf(const std::vector<SheetEntry>& entries, int width, double scale, uint32_t ground);
