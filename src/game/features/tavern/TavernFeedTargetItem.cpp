/*
 * Shows the general who is taught, and beside his values what the chosen teacher would add. The
 * texts are gathered first, one for each entry of Line, and then set one below the other, with
 * empty ones taking no room. The window calls show again whenever the general or the teacher
 * changes, and updateEffect when a lesson has been given.
 */
#include "game/features/tavern/TavernFeedTargetItem.h"

#include "core/ani/Effect.h"
#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/generals/PetHeadStrip.h"
#include "game/features/tavern/TavernGeneralHeadCell.h"
#include "game/features/tavern/TavernHeroData.h"
#include "game/frame/ViewManager.h"
#include "runtime/base/Text.h"

using Keys = GamePropertyKeys;

namespace {

constexpr double LEVEL_SPACE = 16;       // between the name and the level
constexpr Point EFFECT_PLACE = {50, 35}; // from the line that is raised
// In the order of Line, because the constructor gives lines_[i] the style STYLES[i].
constexpr const char* STYLES[] = {"TavernSelectPetItem_strength",  "TavernSelectPetItem_uniqueSkill",
                                  "TavernSelectPetItem_intellect", "TavernSelectPetItem_max",
                                  "TavernSelectPetItem_teamSkill", "TavernSelectPetItem_teamSkillDesc",
                                  "TavernSelectPetItem_prompt"};

std::string green(const std::string& html) {
    return Html::coloured(html, QualityColors::GREEN, FontSizes::FONT_SIZE_SMALLL);
}

} // namespace

// The name and the level are put into list_, so list_ must stay declared before them in the class.
TavernFeedTargetItem::TavernFeedTargetItem()
    : head_(make<TavernGeneralHeadCell>()), list_(make<ScrollList>("TavernSelectPetItem_Sb", this, false, true, true)),
      name_(addText(*list_, "TavernSelectPetItem_name")), level_(addText(*list_, "TavernSelectPetItem_level")) {
    head_->setStyleName("TavernSelectPetItem_head");
    head_->clickHandler = [] { views().petHeadStrip().toggle(); };
    add(head_);
    addText(*this, "TavernSelectPetItem_headClickDesc", "TavernSelectPetItem_headClickDesc");
    const StyleRecord view = ResourceStore::getStyle("TavernSelectPetItem_Sb");
    DisplayUtil::drawHitByRect(list_, {0, 0, double(view.w), double(view.h)});
    for (size_t i = 0; i < LINES; ++i)
        lines_[i] = addText(*list_, STYLES[i]);
}

void TavernFeedTargetItem::show(const PetInfoRecord* pet, const TavernHeroRecord* hero, int kind) {
    // Without a general the item is hidden and the old texts stay as they are; the next call with
    // a general sets them all again.
    setVisible(pet);
    head_->setData(pet);
    if (!pet)
        return;
    const TavernHeroData general(*pet);
    name_->singleLineHtml(general.petName);
    level_->fitText(ResourceStore::getLang("TavernSelectPetItem_level", {general.level}));
    // Follows the width of the name, so the name must be set first: a name at x 10 and 80 wide
    // puts the level at 106.
    level_->setPosition(name_->x() + name_->textWidth() + LEVEL_SPACE, name_->y());

    std::array<std::string, LINES> texts;
    // The values take the first lines, so a number from attributeOf also names a line; texts[1] is
    // UNIQUESKILL.
    for (size_t i = 0; i < general.attributes.size(); ++i)
        texts[i] = general.attributes[i];
    // Without a teacher, or with one who raises none of the values, this is -1 and no line gets
    // the mark.
    if (const int raised = hero ? TavernHeroData::attributeOf(*hero) : -1; raised != -1)
        texts[size_t(raised)] += green("  +1");
    texts[MAX] = general.sendMaxText;
    if (kind == TavernHeroRecord::FOOD) {
        // A general without a team skill still gets the line, with a text that says so, but no
        // description below it.
        const bool hasSkill = !general.teamSkill.empty();
        texts[TEAM_SKILL] = ResourceStore::getHtmlLang(
            "TavernSelectPetItem_teamSkill",
            {hasSkill ? general.teamSkill : ResourceStore::getLang("TavernSelectPetItem_noteamskill")});
        if (hasSkill)
            texts[TEAM_SKILL_DESC] =
                ResourceStore::getHtmlLang("TavernSelectPetItem_teamSkillDesc", {general.teamSkillDesc});
    }
    texts[PROMPT] = promptOf(general, hero, kind);

    double y = level_->y() + level_->height();
    // The height is read after the text is set, as it depends on it. An empty line leaves y alone,
    // so the next one moves up into its place.
    for (size_t i = 0; i < LINES; ++i) {
        lines_[i]->setVisible(!texts[i].empty());
        lines_[i]->fitHtml(texts[i]);
        lines_[i]->setY(y);
        if (!texts[i].empty())
            y += lines_[i]->height();
    }
    list_->settle();
}

// Picks the advice for this pair. Outside FOOD, any teacher gives prompt4. With FOOD, a general
// without a team skill gets prompt1 if the teacher brings one. A general who has a skill gets
// prompt2 if none is brought, which includes having no teacher, and prompt3 if his skill already
// contains the one taught. In the other cases the text is empty, and show hides the line.
std::string TavernFeedTargetItem::promptOf(const TavernHeroData& general, const TavernHeroRecord* hero, int kind) {
    if (kind != TavernHeroRecord::FOOD)
        return hero ? ResourceStore::getHtmlLang("TavernSelectPetItem_prompt4") : "";
    const std::string taught = hero ? hero->getExtAttrInfo(Keys::TEAM_SKILL) : "";
    if (general.teamSkill.empty())
        return taught.empty() ? "" : green(ResourceStore::getLang("TavernSelectPetItem_prompt1", {taught}));
    if (taught.empty())
        return green(ResourceStore::getLang("TavernSelectPetItem_prompt2"));
    return hasPart(general.teamSkill, taught) ? green(ResourceStore::getLang("TavernSelectPetItem_prompt3")) : "";
}

// Takes the number of a line, or -1 to stop the running effect without a new one.
void TavernFeedTargetItem::updateEffect(int attribute) {
    // effect_ is emptied before destroy is called, so nothing that runs from there finds the old
    // effect in it.
    if (const Ref<Effect> running = std::exchange(effect_, nullptr))
        running->destroy();
    if (attribute == -1)
        return;
    // The place is that of the line as last laid out: a line at 0, 60 gives 50, 95. The callback
    // lets go of the effect, so a later call does not destroy it again.
    effect_ = Effect::play(*list_, ResourcePaths::TAVERN_EFFECT2, lines_[size_t(attribute)]->position() + EFFECT_PLACE,
                           {this, [this] { effect_ = nullptr; }});
}
