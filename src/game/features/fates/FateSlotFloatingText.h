#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/txt/BaseTextField.h"

// A line that stands still for a moment, and then rises and fades. Lines that are still there rise out of its way.
class FateSlotFloatingText : public BaseTextField, public IDisposable {
public:
    struct Sides {
        double left, right;
    };
    // The place is the middle of the line's upper edge. The line moves sideways until it stands between the sides.
    static void play(Sprite& layer, const std::string& html, Point place, const Sides& sides);

    void destroy() override { removeFromParent(); }

private:
    void rise(double delay);
    void clearPlace() const;
};
