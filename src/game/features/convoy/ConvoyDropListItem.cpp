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
    add(SkinResources::overBorder);
    clicked_();
}
