#pragma once
#include "runtime/display/DisplayObject.h"

#include <vector>

// Colours an object more or less strongly. Each call replaces all filters of the object: only the last one shows. An
// amount of 0 changes nothing, and `on` false removes all filters, whoever set them.
class ColorMatrixUtil {
public:
    static void adjustSaturation(DisplayObject* object, double amount, bool on = true); // -100 (grey) to 100
    static void adjustBrightness(DisplayObject* object, double amount, bool on = true); // -100 to 100
    static void adjustContrast(DisplayObject* object, double amount, bool on = true);   // -100 to 100
    static void adjustHue(DisplayObject* object, double degrees, bool on = true);       // -180 to 180

    // The working matrix: 5 x 5, row by row, of which the first four rows are what an object gets.
    static void concat(std::vector<double> matrix);
    static void reset();
};
