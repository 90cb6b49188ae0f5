/*
 * Draws a circle with a lock centred on it; the lock is added last to lie on top, and `setLocked`
 * only switches its visibility.
 */
#include "game/features/divineweapons/ShenbingSlotFrame.h"

#include "core/ui/img/SkinBitmap.h"

ShenbingSlotFrame::ShenbingSlotFrame() : lock_(make<SkinBitmap>("component_lock")) {
    const auto circle = make<SkinBitmap>("shenbing_circleBg");
    lock_->setPosition((circle->width() - lock_->width()) / 2, (circle->height() - lock_->height()) / 2);
    add(circle);
    add(lock_);
}

void ShenbingSlotFrame::setLocked(bool locked) {
    lock_->setVisible(locked);
}
