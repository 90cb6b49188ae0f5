/*
 * Centres a name on the plate's own x origin and draws a ground behind it.
 */
#include "game/features/holycity/HegemonyCityNamePlate.h"

#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"

HegemonyCityNamePlate::HegemonyCityNamePlate() : name_(BaseTextField::styled("OHero_name")) {
    setPosition(ResourceStore::getStyle("OHero_name").place());
    name_->setPosition(0, 0);
    add(name_);
}

void HegemonyCityNamePlate::setName(const std::string& html) {
    name_->singleLineHtml(html);
    // Needs the text to be set already. A text 80 wide starts at -40, and its ground runs from -41
    // to 43.
    name_->setX(-name_->textWidth() / 2);
    DisplayUtil::drawRect(this, {name_->x() - 1, 0, name_->textWidth() + 4, name_->textHeight()}, 0.6);
}
