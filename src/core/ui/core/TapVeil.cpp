#include "core/ui/core/TapVeil.h"

#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/OnePerStage.h"
#include "core/utils/DisplayUtil.h"
#include "runtime/time/Timer.h"

namespace {

class Veil : public Sprite, public IMouseBlocker {
public:
    void standAt(const Rect& place, double milliseconds) {
        DisplayUtil::drawRect(this, place, 0);
        StageLayers::prompt().add(this);
        leaving_.setInterval(milliseconds);
        leaving_.start();
    }

private:
    Timer leaving_{TapVeil::SECOND_TAP, 1, {this, &Veil::removeFromParent}};
};

OnePerStage<Veil> veil;

} // namespace

void TapVeil::cover(const Rect& place, double milliseconds) {
    veil->standAt(place, milliseconds);
}
