/*
 * Prepares the stage for the client's widgets and offers small helpers for text and frames in the
 * client's style. showLayers() has to run before the others, since they draw on the resources it
 * loads.
 */
#include "demo/gallery/Skins.h"

#include "core/interactive/MouseDispatcher.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/StageLayers.h"
#include "demo/gallery/ResourcePack.h"

void showLayers(const Sprite& page) {
    // The static makes the pack load once per run, however many pages ask for it.
    [[maybe_unused]] static const bool read = (readResourcePack(), true);
    make<StageLayers>(page.stage());
    StageLayers::clear();
    MouseDispatcher::init();
}

Ref<BaseTextField> write(Sprite& on, Point place, const std::string& text, int size, uint32_t colour) {
    const Ref<BaseTextField> field = make<BaseTextField>();
    field->setDefaultFormat(BaseTextField::getTextFormat(size, colour));
    field->fitText(text);
    field->setPosition(place);
    on.add(field);
    return field;
}

Ref<BaseTextField> writeCentred(Sprite& on, double y, const std::string& text, int size, uint32_t colour) {
    // Measured before the text is added, which might otherwise widen the bounds.
    const double width = on.contentBounds().right();
    const Ref<BaseTextField> field = write(on, {0, y}, text, size, colour);
    field->setX((width - field->width()) / 2);
    return field;
}

void frame(Sprite& on, const Rect& place, const std::string& skin) {
    const Ref<Shape> border = SkinResources::getScaleBitmap(skin, int(place.width), int(place.height));
    border->setPosition(place.x, place.y);
    on.add(border);
}
