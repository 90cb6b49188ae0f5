/*
 * Looks up a picture and its layout by name in the ResourceStore and applies them.
 */
#include "core/ui/img/SkinBitmap.h"

#include "core/res/ResourceStore.h"

SkinBitmap::SkinBitmap(const std::string& bg, const std::string& styleName) {
    setBg(bg);
    setStyleName(styleName);
}

void SkinBitmap::setBg(const std::string& name) {
    setPicture(name.empty() ? nullptr : ResourceStore::getImgData(name));
}

void SkinBitmap::setStyleName(const std::string& name) {
    if (name.empty())
        return;
    const StyleRecord style = ResourceStore::getStyle(name);
    setPosition(style.place());
    // A width or height of 0 in the style leaves that measure as it is.
    if (style.w > 0)
        setWidth(style.w);
    if (style.h > 0)
        setHeight(style.h);
}
