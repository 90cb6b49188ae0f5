/*
 * Shows a hero of the collection in two parts: a list of lines about strength and skills, and a
 * centred column with a notice, the name and the picture. The constructor makes the text fields
 * once, and setData fills and stacks them anew for each hero, because texts can be missing and
 * heights differ. Without a hero the whole view is hidden.
 */
#include "game/features/tavern/TavernCollectionHeroDetail.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/NarrowText.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/widgets/IconHeadItem.h"

using Keys = GamePropertyKeys;

namespace {

constexpr double TOP = 5;
// Line i takes style i from here and text i from setData. Both arrays need the same order and
// length, since the loop there runs over the lines and would read past the texts if a style were
// added here alone.
constexpr const char* STYLES[] = {"taverncolselectitem_strength",         "taverncolselectitem_uniqueSkill",
                                  "taverncolselectitem_wistom",           "taverncolselectitem_petSkill",
                                  "taverncolselectitem_petSkillDesc",     "taverncolselectitem_teamSkill1",
                                  "taverncolselectitem_teamSkillDetail11"};

} // namespace

TavernCollectionHeroDetail::TavernCollectionHeroDetail()
    : onlyText_(BaseTextField::styled("taverncolselectitem_onlyText")),
      name_(BaseTextField::styled("taverncolselectitem_heroName")),
      gridCell_(make<IconHeadItem>("component_grid_bg128", "", "component_grid_border128")),
      list_(make<ScrollList>("taverncolselectitem_sb", this, false, true, true)) {
    onlyText_->fitHtml(Html::coloured(ResourceStore::getLang("taverncolselectitem_onlyText"), QualityColors::RED));
    narrow(*onlyText_, "taverncolselectitem_onlyText");
    gridCell_->setStyleName("taverncolselectitem_iconbg");
    for (DisplayObject* part : std::initializer_list<DisplayObject*>{onlyText_, name_, gridCell_})
        add(part);
    for (const char* style : STYLES) {
        lines_.push_back(BaseTextField::styled(style));
        list_->add(lines_.back());
    }
    setVisible(false);
}

void TavernCollectionHeroDetail::setData(const Ref<TavernCollectionHeroRecord>& hero) {
    setVisible(hero);
    if (!hero)
        return;
    const auto prop = [&](int key) { return hero->getExtAttrInfo(key); };
    const std::string teamSkill = prop(Keys::TEAM_SKILL);
    // A hero without a team skill gets two empty texts, so its description does not appear without
    // its name.
    const std::string texts[] = {
        ResourceStore::getHtmlLang("tavernSelectItem_strength", {prop(Keys::BASE_STRENGTH)}),
        ResourceStore::getHtmlLang("tavernSelectItem_uniqueSkill", {prop(Keys::BASE_UNIQUESKILL)}),
        ResourceStore::getHtmlLang("tavernSelectItem_wistom", {prop(Keys::BASE_INTELLECT)}),
        ResourceStore::getHtmlLang("tavernSelectItem_petSkill", {prop(Keys::SKILL_NAME)}),
        Html::coloured(prop(Keys::SKILL_DESC), QualityColors::GOLD),
        teamSkill.empty() ? "" : ResourceStore::getHtmlLang("tavernPetItem_teamSkill2", {teamSkill}),
        teamSkill.empty() ? "" : prop(Keys::TEAM_SKILL_DESC)};
    double y = 0;
    for (size_t i = 0; i < lines_.size(); ++i) {
        // An empty line is hidden and takes no room. With heights of 20 and 30 and an empty line
        // between them, y is 0, 20 and 20.
        lines_[i]->setVisible(!texts[i].empty());
        lines_[i]->fitHtml(texts[i]);
        lines_[i]->setY(y);
        if (!texts[i].empty())
            y += lines_[i]->height();
    }
    // The list is reset once the lines have their new places and heights.
    list_->reset();

    // This is settled before the column is stacked, which passes over hidden parts.
    onlyText_->setVisible(prop(Keys::SERVER_UNIQUE) == "1");
    name_->singleLineHtml(hero->nameText(FontSizes::FONT_SIZE_NORMAL), w);
    gridCell_->setHeadIcon(hero->icon);
    // With the notice 18 high, the name stands at 5 + 18 = 23; without it, the name moves up to 5.
    // Each part gets its text or picture before this, since its size decides its own place and
    // that of the next.
    y = TOP;
    for (DisplayObject* part : std::initializer_list<DisplayObject*>{onlyText_, name_, gridCell_}) {
        if (!part->visible())
            continue;
        part->setPosition((w - part->width()) / 2, y);
        y += part->height();
    }
}
