#include "core/ui/core/WindowParts.h"

#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/StageLayers.h"

#include <algorithm>

namespace {

// Another language may take more lines than the style has room for. Its letters get narrower then.
void keepInPlace(BaseTextField& text, const std::string& styleName) {
    const StyleRecord style = ResourceStore::getStyle(styleName);
    if (style.w <= 0 || style.h <= 0)
        return;
    const double line = text.textHeight() / text.lineCount();
    for (double part = 0.9; part > 0.55 && text.textHeight() > std::max<double>(style.h, line) + line / 2;
         part -= 0.1) {
        text.setScaleX(part);
        text.setWidth(style.w);
    }
    text.setHeight(text.textHeight() + 10);
}

} // namespace

Ref<BaseTextField> addText(Sprite& to, const std::string& style, const std::string& key) {
    const Ref<BaseTextField> text = BaseTextField::styled(style);
    if (!key.empty()) {
        text->fitHtml(ResourceStore::getHtmlLang(key));
        keepInPlace(*text, style);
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
    object.setX(left + (right - left - object.width()) / 2);
}

void centre(DisplayObject& object, const DisplayObject& on) {
    centre(object, on.x(), on.x() + on.width());
}

void centre(DisplayObject& object, const std::string& style) {
    const StyleRecord place = ResourceStore::getStyle(style);
    centre(object, place.x, place.x + place.w);
}
