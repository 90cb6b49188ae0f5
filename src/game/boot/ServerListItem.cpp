/*
 * Draws a row as a skin with a text above it, keeps the plain name as its data, and passes itself
 * to the callback when tapped.
 */
#include "game/boot/ServerListItem.h"

#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

ServerListItem::ServerListItem(const Tap& tap, const std::string& skin) : tap_(tap), text_(make<BaseTextField>()) {
    setChildrenTakePointer(false);
    add(make<SkinBitmap>(skin));
    text_->setStyleName("ServerItem");
    add(text_);
}

void ServerListItem::setData(const std::string& name) {
    data_ = name;
    text_->singleLineHtml(name);
}

// Inserted at the text's index, the border lies above the skin but below the text.
void ServerListItem::showBorder(Bitmap& border) {
    if (!contains(&border))
        addAt(&border, indexOf(text_));
}

void ServerListItem::onClick() {
    const Ref<ServerListItem> keep = this; // the tap may fill the list anew
    tap_(*this);
}

void ServerListItem::destroy() {
    remove(text_);
    removeFromParent();
}
