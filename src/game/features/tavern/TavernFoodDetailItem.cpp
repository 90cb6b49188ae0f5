/*
 * Fills the panel for one teacher: his head, and beside it up to five lines of text, stacked
 * without gaps for missing ones and centred in height. The constructor makes one field for each
 * style, and show() builds its texts in the same order, since field and text are matched by index
 * alone. A new line therefore needs an entry in both places.
 */
#include "game/features/tavern/TavernFoodDetailItem.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/widgets/IconHeadItem.h"

using Keys = GamePropertyKeys;

namespace {

constexpr double HEIGHT = 180;
constexpr double SPACE = 4; // between two lines
constexpr const char* STYLES[] = {"tavernselectfooditem_heroName", "tavernselectfooditem_heroSkill",
                                  "tavernselectfooditem_teamSkill", "tavernselectfooditem_teamSkillDesc",
                                  "tavernselectfooditem_foodCost"};

// An empty value gives an empty string instead of a label with nothing behind it, and show() hides
// a field whose text is empty.
std::string linked(const char* key, const std::string& value) {
    return value.empty() ? "" : ResourceStore::getHtmlLang(key, {value});
}

} // namespace

TavernFoodDetailItem::TavernFoodDetailItem()
    : head_(make<IconHeadItem>("component_grid_bg128", "", "component_grid_border128")), lines_(make<Sprite>()) {
    head_->setStyleName("tavernselectfooditem_headGrid");
    add(head_);
    add(lines_);
    for (const char* style : STYLES) {
        fields_.push_back(BaseTextField::styled(style));
        lines_->add(fields_.back());
    }
}

void TavernFoodDetailItem::show(const TavernHeroRecord* hero, int64_t cost) {
    setVisible(hero);
    if (!hero)
        return;
    head_->setHeadIcon(hero->icon);
    const bool isFood = hero->kind == TavernHeroRecord::FOOD;
    const std::string type = hero->getExtAttrInfo(Keys::HERO_PROP_TYPE);
    // For a hero who is not FOOD this stays empty, which empties the description below as well, so
    // that his name and the price are what remains.
    const std::string skill = isFood ? hero->getExtAttrInfo(Keys::TEAM_SKILL) : "";
    const std::string texts[] = {
        hero->nameText(FontSizes::FONT_SIZE_SMALLL),
        !isFood || type.empty() || type == "0"
            ? ""
            : ResourceStore::getHtmlLang("tavernselectfooditem_heroSkill",
                                         {ResourceStore::getLang("tavernPetItem_heroSkill" + type)}),
        linked("tavernselectfooditem_teamSkill", skill),
        skill.empty() ? "" : Html::coloured(hero->getExtAttrInfo(Keys::TEAM_SKILL_DESC), QualityColors::GOLD),
        ResourceStore::getHtmlLang(isFood ? "tavernselectfooditem_foodCost" : "tavernselectfooditem_wellCost", {cost})};
    // Hidden fields take no height. Two visible lines of height 20 stand at 0 and 24 and leave y
    // at 48.
    double y = 0;
    for (size_t i = 0; i < fields_.size(); ++i) {
        fields_[i]->fitHtml(texts[i]);
        fields_[i]->setVisible(!texts[i].empty());
        fields_[i]->setY(y);
        if (!texts[i].empty())
            y += fields_[i]->textHeight() + SPACE;
    }
    // y counts the SPACE after the last line too. With y at 48 the block starts at 66.
    lines_->setY((HEIGHT - y) / 2);
}
