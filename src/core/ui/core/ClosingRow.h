#pragma once
#include "runtime/display/Geometry.h"

class DisplayObject;

// Moves the parts of a row that closes up when one of them comes or goes. Where a part has moved that a finger could
// touch, no tap counts for a moment: whoever was about to tap on one part must not find another.
//
//   ClosingRow row;
//   for (const Ref<Button>& button : buttons_)
//       row.move(*button, x += STEP, 0);
class ClosingRow {
public:
    ~ClosingRow();
    void move(DisplayObject& part, double x, double y);

private:
    Rect changed_; // all that parts have left or come to
};
