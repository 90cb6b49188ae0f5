/*
 * Draws one row of a list with a background and a line of text; a tap lights the row and then
 * calls the callback given at construction.
 */
#include "game/features/convoy/ConvoyDropListItem.h"

#include "core/res/SkinResources.h"
#include "core/ui/txt/BaseTextField.h"

namespace {

constexpr int WIDTH = 300;
constexpr int HEIGHT = 40;

} // namespace

ConvoyDropListItem::ConvoyDropListItem(const std::string& html, const Callback<void()>& clicked) : clicked_(clicked) {
    const Ref<Shape> ground = SkinResources::getScaleBitmap("component_bg_select", WIDTH, HEIGHT);
    add(ground);
    const Ref<BaseTextField> text = BaseTextField::styled("ListItemText");
    // Leaves the same margin at the right as at the left: with x = 10 the text gets 300 - 20 =
    // 280.
    text->singleLineHtml(html, WIDTH - 2 * text->x());
    add(text);
}

void ConvoyDropListItem::onClick() {
    const Ref<Bitmap> light = SkinResources::overBorder; // all rows share it, so it leaves the former one
    light->setPosition(0, 0);
    light->setSize(WIDTH, HEIGHT);
    add(light);
    clicked_();
}
