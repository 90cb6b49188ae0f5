#include "core/ui/core/TapVeil.h"

#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/DisplayUtil.h"
#include "runtime/time/Timer.h"

namespace {

class Veil : public Sprite, public IMouseBlocker {
public:
    Veil(const Rect& place, double milliseconds) : leaving_(milliseconds, 1, {this, &Veil::removeFromParent}) {
        DisplayUtil::drawRect(this, place, 0);
        leaving_.start();
    }

private:
    Timer leaving_;
};

} // namespace

void TapVeil::cover(const Rect& place, double milliseconds) {
    StageLayers::prompt().add(make<Veil>(place, milliseconds));
}

bool TapVeil::isVeil(const DisplayObject& object) {
    return dynamic_cast<const Veil*>(&object);
}
