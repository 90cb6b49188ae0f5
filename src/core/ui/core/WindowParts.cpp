/*
 * Makes texts, buttons and frames from a style name, adds them to a container and hands them back
 * for later use. All ways to centre an object end in the one with a left and a right edge.
 */
#include "core/ui/core/WindowParts.h"

#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/txt/NarrowText.h"

Ref<BaseTextField> addText(Sprite& to, const std::string& style, const std::string& key) {
    const Ref<BaseTextField> text = BaseTextField::styled(style);
    if (!key.empty()) {
        text->fitHtml(ResourceStore::getHtmlLang(key));
        // Only a style with both a width and a height limits the text; otherwise it keeps its
        // natural size.
        if (const StyleRecord place = ResourceStore::getStyle(style); place.w > 0 && place.h > 0)
            narrow(*text, place.w, place.h);
    }
    to.add(text);
    return text;
}

Ref<Button> addButton(Sprite& to, const std::string& style, const std::string& key,
                      const Callback<void(Button&)>& tapped, const ButtonLook& look) {
    const Ref<Button> button = make<Button>(key.empty() ? "" : ResourceStore::getLang(key), look);
    button->setStyleName(style);
    button->clickCallBack = tapped;
    to.add(button);
    return button;
}

Ref<Shape> addFrame(Sprite& to, const std::string& style, const std::string& skin) {
    const Ref<Shape> frame = SkinResources::getRectShape(skin, style);
    to.add(frame);
    return frame;
}

void centre(DisplayObject& object) {
    centre(object, 0, StageLayers::WIN_WIDTH);
}

void centre(DisplayObject& object, double left, double right) {
    // Between 100 and 300, an object 50 wide gets x 175. One that is 240 wide gets 80 and sticks
    // out by 20 on both sides.
    object.setX(left + (right - left - object.width()) / 2);
}

void centre(DisplayObject& object, const DisplayObject& on) {
    centre(object, on.x(), on.x() + on.width());
}

void centre(DisplayObject& object, const std::string& style) {
    const StyleRecord place = ResourceStore::getStyle(style);
    centre(object, place.x, place.x + place.w);
}
