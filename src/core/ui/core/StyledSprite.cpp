/*
 * Looks up a style by name and takes position and size from it; children are not resized.
 */
#include "core/ui/core/StyledSprite.h"

#include "core/res/ResourceStore.h"

void StyledSprite::setStyleName(const std::string& name) {
    const StyleRecord style = ResourceStore::getStyle(name);
    setPosition(style.place());
    w = style.w;
    h = style.h;
}
