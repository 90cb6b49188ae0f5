#include "benchmarks/Figures.h"
#include "runtime/display/TextField.h"

// A window full of labels, each made, filled and fitted to its text.
static const Figure labels("100-labels", "ms", atMost(2), [] {
    int number = 0;
    return milliseconds([&] {
        for (int i = 0; i < 100; ++i) {
            TextField label;
            label.setMarkup("<font color='#ffd200'>Attack</font> +" + std::to_string(++number));
            label.setWidth(label.textWidth() + 8);
            label.setHeight(label.textHeight() + 8);
        }
    });
});
