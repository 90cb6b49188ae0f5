#pragma once
class DisplayObject;

// Makes the colours of an object stronger or weaker. What it sets replaces all filters of the object.
class ColorMatrixUtil {
public:
    // From -100, which is grey, to 100; 0 changes nothing. `on` false removes all filters, whoever set them.
    static void adjustSaturation(DisplayObject* object, double amount, bool on = true);
};
