/*
 * Builds one entry of the partner list: a picture that takes the taps, the name hung on it and, if
 * there is news, a mark on top. Both callbacks are looked up at the tap, so the owner can set them
 * after the constructor.
 */
#include "game/features/chat/PrivateChatPartnerHead.h"

#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/widgets/IconHeadItem.h"

namespace {

constexpr double SIZE = 88;
constexpr double NAME_WIDTH = 130; // of the list

} // namespace

PrivateChatPartnerHead::PrivateChatPartnerHead(const ChatPartnerRecord& partner, bool isCurrent, bool hasNews) {
    const auto picture = make<ClickableHeadItem>("component_grid_bg88", partner.headName,
                                                 isCurrent ? "select_88_88" : "component_grid_border88");
    picture->clickCallBack = {this, [this] { selectCallBack(); }};
    const Ref<BaseTextField> name = addText(*picture, "PrivateRoleHead.name"); // a finger on the name counts as well
    name->fitText(partner.name, NAME_WIDTH);
    // A name of full width reaches (130 - 88) / 2 = 21 px past the picture on each side.
    centre(*name, 0, SIZE);
    add(picture);
    if (hasNews)
        add(make<SkinBitmap>("main_tip", "PrivateRoleHead.news"));
}

void PrivateChatPartnerHead::showRemoveButton() {
    const auto button = make<Button>("", "component_btn_del", "component_btn_del");
    // Half its size up and left puts the middle of the cross on this sprite's origin.
    button->setPosition(-button->width() / 2, -button->height() / 2);
    button->clickCallBack = {this, [this](Button&) { removeCallBack(); }};
    add(button);
}
