#include "game/widgets/ModalClickMask.h"

#include "core/ui/core/StageLayers.h"
#include "core/utils/DisplayUtil.h"

ModalClickMask::ModalClickMask(const Callback<void()>& clicked) : clicked_(clicked) {
    DisplayUtil::drawRect(this, {0, 0, double(StageLayers::WIN_WIDTH), double(StageLayers::WIN_HEIGHT)}, 0.7);
}
