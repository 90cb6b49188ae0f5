/*
 * Fills a card with the picture, name and rewards of one grade of boats. The constructor makes and
 * styles the empty parts, setData fills them, and setCurrent greys or restores the picture but
 * leaves the texts alone.
 */
#include "game/features/convoy/ConvoyBoatTemplateCard.h"

#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/Html.h"
#include "game/features/convoy/ConvoyRecords.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

constexpr int COPPER_A_LEVEL = 2000;

} // namespace

ConvoyBoatTemplateCard::ConvoyBoatTemplateCard()
    : picture_(make<LoadImage>()), name_(make<BaseTextField>()), copper_(make<BaseTextField>()),
      prestige_(make<BaseTextField>()) {
    picture_->setStyleName("convoypanel_icon");
    add(picture_);
    name_->setStyleName("convoypanel_name");
    copper_->setStyleName("convoypanel_copper");
    prestige_->setStyleName("convoypanel_prestige");
    for (const Ref<BaseTextField>& text : {name_, copper_, prestige_})
        add(text);
}

void ConvoyBoatTemplateCard::setData(const ConvoyBoatTemplateRecord& grade) {
    const int level = controllers().playerProps().playerBrief.level;
    picture_->load(ResourcePaths::getTextIcon(grade.icon, "convoy"));
    name_->fitHtml(Html::coloured(Html::plain(grade.name), QualityColors::getColorByType(grade.color)));
    // The coins grow with the player's level at the time of the call: a grade with 50000 at level
    // 30 shows 50000 + 30 * 2000 = 110000. A later level shows only after another setData. The sum
    // is made in 64 bits.
    copper_->singleLineHtml(
        ResourceStore::getHtmlLang("convoypanel_copper", {int64_t(grade.bonusCopper) + level * COPPER_A_LEVEL}));
    prestige_->singleLineHtml(ResourceStore::getHtmlLang("convoypanel_prestige", {grade.bonusPrestige}));
}

void ConvoyBoatTemplateCard::setCurrent(bool isCurrent) {
    ColorStateFilters::setbwBitmap(picture_, !isCurrent);
}
