/*
 * Draws one selectable figure, grey or in colour. A long press only changes the picture, while
 * chosen_ keeps the lasting state to return to.
 */
#include "game/boot/CreateRoleBodyOption.h"

#include "core/config/ResourcePaths.h"
#include "core/utils/ColorStateFilters.h"

CreateRoleBodyOption::CreateRoleBodyOption(int imageId) : id(imageId) {
    picture_->load(ResourcePaths::getLoginBodyIcon(std::to_string(id)));
    add(picture_);
    showColour(false);
}

void CreateRoleBodyOption::setChosen(bool chosen) {
    chosen_ = chosen;
    showColour(chosen);
}

void CreateRoleBodyOption::showColour(bool colour) {
    ColorStateFilters::setbwBitmap(picture_, !colour);
}
