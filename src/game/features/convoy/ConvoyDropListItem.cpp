#include "game/features/convoy/ConvoyDropListItem.h"

#include "core/res/SkinResources.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

ConvoyDropListItem::ConvoyDropListItem(const std::string& html, const Callback<void()>& clicked) : clicked_(clicked) {
    const Ref<SkinBitmap> ground = make<SkinBitmap>("component_bg_select");
    add(ground);
    const Ref<BaseTextField> text = BaseTextField::styled("ListItemText");
    text->singleLineHtml(html, ground->width() - 2 * text->x());
    add(text);
}

void ConvoyDropListItem::onClick() {
    const Ref<Bitmap> light = SkinResources::overBorder; // all rows share it, so it leaves the former one
    light->setPosition(0, 0);
    light->setSize(childAt(0)->width(), childAt(0)->height());
    add(light);
    clicked_();
}
