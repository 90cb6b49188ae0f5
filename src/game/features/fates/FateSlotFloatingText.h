#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/txt/BaseTextField.h"

// A line that stands still for a moment, and then rises and fades.
class FateSlotFloatingText : public BaseTextField, public IDisposable {
public:
    // The place is the middle of its upper edge. Between the sides, as far as they leave room.
    struct Sides {
        double left, right;
    };
    static void play(Sprite& layer, const std::string& html, Point place, const Sides& sides);

    void destroy() override { removeFromParent(); }
};
