/*
 * Makes and styles the parts that its subclasses share, and leaves adding them to the display and
 * placing the frame and the list to these.
 */
#include "game/features/fashion/FashionItemWindowBase.h"

#include "core/config/ResourcePaths.h"
#include "core/ui/ddl/DropDownList.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/ColorStateFilters.h"

FashionItemWindowBase::FashionItemWindowBase()
    : itemFrame(make<SkinBitmap>("fashion_grid", "FashionExchantUI_equipBg")), itemIcon(make<LoadImage>()),
      fashions(make<DropDownList>()) {
    fashions->setFaceSkin("component_dropdownlist_face2");
    fashions->setStyleName("FashionExchantUI_ddl");
}

void FashionItemWindowBase::showFashionIcon(const std::string& iconName, bool isGrey) {
    ColorStateFilters::setbwBitmap(itemIcon, isGrey);
    // The icon is placed from the callback, since centring needs the size of the loaded picture. A
    // 60 wide icon in an 80 wide frame stands 10 in.
    itemIcon->load(ResourcePaths::getItemIcon(iconName), {this, &FashionItemWindowBase::placeIcon});
}

void FashionItemWindowBase::placeIcon() {
    itemIcon->setPosition(itemFrame->x() + (itemFrame->width() - itemIcon->width()) / 2,
                          itemFrame->y() + (itemFrame->height() - itemIcon->height()) / 2);
}
