/*
 * Draws the dark rectangle once, at construction; each later tap runs the callback.
 */
#include "game/widgets/ModalClickMask.h"

#include "core/ui/core/StageLayers.h"
#include "core/utils/DisplayUtil.h"

ModalClickMask::ModalClickMask(const Callback<void()>& clicked) : clicked_(clicked) {
    DisplayUtil::drawRect(this, StageLayers::window(), 0.7);
}
