#include "game/widgets/FlyingPicture.h"

#include "core/ui/core/StageLayers.h"
#include "runtime/time/Tween.h"

#include <cmath>

namespace {

constexpr double FADE = 0.8; // seconds
constexpr double LAST_ALPHA = 0.2;

// Where an object stands in the layer of the flight, whatever holds it.
Rect placeOf(const DisplayObject& object) {
    return object.bounds(&StageLayers::tip());
}

} // namespace

void FlyingPicture::fly(DisplayObject& object, DisplayObject& target, double seconds, double delay,
                        const Callback<void()>& arrived) {
    const Rect from = placeOf(object), own = object.bounds(&object);
    const Rect to = placeOf(target);
    if (from.isEmpty() || own.isEmpty())
        return;
    const auto picture = make<Picture>(int(std::ceil(own.width)), int(std::ceil(own.height)));
    picture->draw(object, Matrix::translation(-own.x, -own.y));
    const auto flying = make<Bitmap>(picture);
    flying->setTakesPointer(false);
    flying->setScale(from.width / own.width);
    flying->setPosition(from.x, from.y);
    StageLayers::tip().add(flying); // it is emptied on the way back to the start screen
    Bitmap* bitmap = flying.get();
    const auto arrive = [bitmap, arrived] {
        arrived();
        Tween::to(bitmap, FADE).alpha(LAST_ALPHA).done({bitmap, &Bitmap::removeFromParent});
    };
    Tween::to(bitmap, seconds).delay(delay).x(to.x).y(to.y).done({bitmap, arrive});
}
