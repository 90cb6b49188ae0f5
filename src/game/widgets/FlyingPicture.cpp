/*
 * Makes a still copy of an object, puts it on the tip layer and moves it with a tween, so the
 * flight does not depend on the object afterwards. Both flights measure places in the coordinates
 * of that layer and differ in how they end.
 */
#include "game/widgets/FlyingPicture.h"

#include "core/ui/core/StageLayers.h"
#include "core/utils/ColorStateFilters.h"
#include "runtime/time/Tween.h"

#include <cmath>

namespace {

constexpr double FADE = 0.8; // seconds
constexpr double LAST_ALPHA = 0.2;
constexpr double LAST_SCALE = 0.1;

// Where an object stands in the layer of the flight, whatever holds it.
Rect placeOf(const DisplayObject& object) {
    return object.bounds(&StageLayers::tip());
}

// A picture of the object where it stands; nothing when it cannot be seen.
Bitmap* copyOf(DisplayObject& object) {
    const Rect from = placeOf(object), own = object.bounds(&object);
    if (from.isEmpty() || own.isEmpty())
        return nullptr;
    const auto picture = make<Picture>(int(std::ceil(own.width)), int(std::ceil(own.height)));
    // The object's own bounds may begin left of or above its origin; the shift brings their corner
    // to 0, 0 of the picture.
    picture->draw(object, Matrix::translation(-own.x, -own.y));
    const auto flying = make<Bitmap>(picture);
    flying->setTakesPointer(false);
    // Something 100 wide that appears 50 wide on the layer gets scale 0.5. The width decides for
    // both directions.
    flying->setScale(from.width / own.width);
    flying->setPosition(from.x, from.y);
    StageLayers::tip().add(flying); // it is emptied on the way back to the start screen
    return flying.get();
}

} // namespace

void FlyingPicture::fly(DisplayObject& object, DisplayObject& target, double seconds, double delay,
                        const Callback<void()>& arrived) {
    Bitmap* bitmap = copyOf(object);
    // Without a copy there is no flight, and arrived is not called either.
    if (!bitmap)
        return;
    const Rect to = placeOf(target);
    const auto arrive = [bitmap, arrived] {
        // The caller hears of the arrival before the fading starts, not after it.
        arrived();
        Tween::to(bitmap, FADE).alpha(LAST_ALPHA).done({bitmap, &Bitmap::removeFromParent});
    };
    Tween::to(bitmap, seconds).delay(delay).x(to.x).y(to.y).done({bitmap, arrive});
}

void FlyingPicture::flyInto(DisplayObject& object, DisplayObject& target, double seconds, double delay,
                            const Callback<void()>& arrived) {
    Bitmap* bitmap = copyOf(object);
    if (!bitmap)
        return;
    ColorStateFilters::setGlow(bitmap);
    const Rect to = placeOf(target);
    const double scale = bitmap->scaleX() * LAST_SCALE;
    const auto arrive = [bitmap, arrived] {
        // Leaving the layer may drop the last other reference, so this one holds the bitmap until
        // arrived() has returned.
        const Ref<Bitmap> keep = bitmap;
        bitmap->removeFromParent();
        arrived();
    };
    Tween::to(bitmap, seconds)
        .delay(delay)
        .x(to.x + (to.width - bitmap->width() * LAST_SCALE) / 2)
        .y(to.y + (to.height - bitmap->height() * LAST_SCALE) / 2)
        .scale(scale)
        .done({bitmap, arrive});
}
