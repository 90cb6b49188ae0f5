#include "game/features/sixarts/SixArtsPropertyItem.h"

#include "core/ani/Effect.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/NarrowText.h"
#include "core/utils/ColorStateFilters.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

namespace {

constexpr int LEVELS = 5; // that an art can have for each level of the player
constexpr int MOST = 600; // levels that an art can have at all
constexpr Point EFFECT = {38, 37};
constexpr int VALUE_FROM_BOTTOM = 26;

} // namespace

SixArtsPropertyItem::SixArtsPropertyItem(int propertyKey)
    : name_(ResourceStore::getLang("sixArtsProAreaText_" + std::to_string(propertyKey))),
      icon_(make<SkinBitmap>("sixArts_icon_" + std::to_string(propertyKey))),
      value_(BaseTextField::styled("sixArtsProItem_value")) {
    setChildrenTakePointer(false);
    setStyleName("sixArtsProArea_" + std::to_string(propertyKey));
    add(icon_);
    add(value_);
}

double SixArtsPropertyItem::percentValue() const {
    return art_.propList.empty() ? 0 : toInt(art_.propList.front().value) / 100.0;
}

void SixArtsPropertyItem::setData(const SixArtsLevelRecord& art, int playerLevel) {
    art_ = art;
    const std::string property = ResourceStore::getLang("prop_" + std::to_string(art.propList.front().key));
    const bool isFull = art.level >= std::min(playerLevel * LEVELS, MOST);
    const std::string text = replaceAll(property + ":" + numberText(percentValue()) + "%", " ", "") +
                             (isFull ? ResourceStore::getLang("sixArtsProItem_full") : "");
    if (text == shown_)
        return;
    if (!std::exchange(shown_, text).empty())
        Effect::play(*this, ResourcePaths::SIXART_UPGRAD, EFFECT);
    value_->setTextColor(isFull ? QualityColors::RED : QualityColors::YELLOW);
    value_->fitText(text);
    narrow(*value_, ResourceStore::getStyle("sixArtsProItem_value").w);
    value_->setY(icon_->height() - VALUE_FROM_BOTTOM);
    centre(*value_, *icon_);
}

void SixArtsPropertyItem::setSelected(bool selected) {
    ColorStateFilters::setGlow(icon_, selected, QualityColors::YELLOW, 1, 16, 16, 1.5, 3);
}
