#include "core/utils/ColorMatrixUtil.h"

#include "runtime/display/DisplayObject.h"

#include <algorithm>
#include <cmath>

void ColorMatrixUtil::adjustSaturation(DisplayObject* object, double amount, bool on) {
    if (!object)
        return;
    if (!on)
        return object->setFilters({});
    amount = std::clamp(amount, -100.0, 100.0);
    if (amount == 0 || std::isnan(amount))
        return;
    const double s = 1 + amount / 100 * (amount > 0 ? 3 : 1);
    const double r = 0.3086 * (1 - s), g = 0.6094 * (1 - s), b = 0.082 * (1 - s);
    object->setFilters({ColorMatrixFilter{{r + s, g,     b,     0, 0, //
                                           r,     g + s, b,     0, 0, //
                                           r,     g,     b + s, 0, 0, //
                                           0,     0,     0,     1, 0}}});
}
