/*
 * Builds the cards of drawn heroes and reports what the player does with them. create() picks a
 * subclass by the hero's kind. The base constructor places background, head, name and button, and
 * only then does the subclass add its lines, because addLine() measures the room down to the
 * button. Taps leave the card as notifications; it sends no request to the server itself.
 */
#include "game/features/tavern/TavernHeroCard.h"

#include "core/config/FontSizes.h"
#include "core/config/NotificationIds.h"
#include "core/config/QualityColors.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/widgets/IconHeadItem.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

constexpr double BUTTON_SPACE = 25; // below the button
constexpr double LINES_TOP = 180;

// A hero who is only passing through.
class TavernJunkHeroCard : public TavernHeroCard {
public:
    TavernJunkHeroCard(const Ref<TavernCollectionHeroRecord>& hero, int place)
        : TavernHeroCard(hero, place, "tavernPetItem_garbageBtn") {
        addValue("tavernPetItem_sellMoney", Keys::HERO_PRICE);
    }
};

// A hero who can teach a general.
class TavernFoodHeroCard : public TavernHeroCard {
public:
    TavernFoodHeroCard(const Ref<TavernCollectionHeroRecord>& hero, int place)
        : TavernHeroCard(hero, place, "tavernPetItem_normalBtn") {
        // Gathers a title for each thing that he teaches. For a hero who teaches neither it stays
        // empty, and addLine() then adds nothing.
        std::string desc;
        // Type "0" counts as none, just like an empty one. Any other type becomes the end of a
        // text key: "2" asks for tavernPetItem_heroSkill2.
        if (const std::string type = hero->getExtAttrInfo(Keys::HERO_PROP_TYPE); !type.empty() && type != "0") {
            const std::string attribute = ResourceStore::getLang("tavernPetItem_heroSkill" + type);
            addLine("tavernPetItem_heroSkill", ResourceStore::getHtmlLang("tavernPetItem_heroSkill", {attribute}));
            desc = ResourceStore::getHtmlLang("tavernSelectItem_detailTitle1", {attribute}) + "<br>";
        }
        if (!hero->getExtAttrInfo(Keys::TEAM_SKILL).empty()) {
            addValue("tavernPetItem_teamSkill", Keys::TEAM_SKILL);
            addLine("tavernSelectItem_teamSkillDetail", hero->getExtAttrInfo(Keys::TEAM_SKILL_DESC));
            desc += ResourceStore::getHtmlLang("tavernSelectItem_detailTitle2");
        }
        addLine("tavernSelectItem_normalPetDesc", desc);
    }
};

// A hero who tells stories at the well.
class TavernWellHeroCard : public TavernHeroCard {
public:
    TavernWellHeroCard(const Ref<TavernCollectionHeroRecord>& hero, int place)
        : TavernHeroCard(hero, place, "tavernPetItem_wellBtn") {
        addLine("tavernSelectItem_detail3",
                Html::coloured(hero->getExtAttrInfo(Keys::HERO_DESC), QualityColors::WHITE2));
        addLine("tavernSelectItem_wellPetDesc", ResourceStore::getHtmlLang("tavernSelectItem_wellPetDesc"));
    }
};

// A general who can be hired.
class TavernUniqueHeroCard : public TavernHeroCard {
public:
    TavernUniqueHeroCard(const Ref<TavernCollectionHeroRecord>& hero, int place)
        : TavernHeroCard(hero, place, "tavernPetItem_usePetBtn") {
        addValue("tavernSelectItem_strength", Keys::BASE_STRENGTH);
        addValue("tavernSelectItem_wistom", Keys::BASE_INTELLECT);
        addValue("tavernSelectItem_uniqueSkill", Keys::BASE_UNIQUESKILL);
        addValue("tavernSelectItem_petSkill", Keys::SKILL_NAME);
        addLine("tavernSelectItem_petSkillDesc",
                Html::coloured(hero->getExtAttrInfo(Keys::SKILL_DESC), QualityColors::GOLD));
        // Any value but "1", an empty one included, leaves the line out.
        if (hero->getExtAttrInfo(Keys::SERVER_UNIQUE) == "1")
            addLine("tavernSelectItem_onlyText",
                    Html::coloured(ResourceStore::getLang("tavernSelectItem_onlyText"), QualityColors::RED));
    }
};

} // namespace

// The subclasses are known in this file only, so a new kind needs a case here besides its class.
// Callers have to expect nullptr.
Ref<TavernHeroCard> TavernHeroCard::create(const Ref<TavernCollectionHeroRecord>& hero, int place) {
    switch (hero->kind) {
    case TavernCollectionHeroRecord::JUNK:
        return make<TavernJunkHeroCard>(hero, place);
    case TavernCollectionHeroRecord::FOOD:
        return make<TavernFoodHeroCard>(hero, place);
    case TavernCollectionHeroRecord::WELL:
        return make<TavernWellHeroCard>(hero, place);
    case TavernCollectionHeroRecord::UNIQUE:
        return make<TavernUniqueHeroCard>(hero, place);
    default:
        return nullptr;
    }
}

// The hero must not be null, as his icon is read already while the members are being set up.
TavernHeroCard::TavernHeroCard(const Ref<TavernCollectionHeroRecord>& hero, int place, const char* buttonText)
    : data(hero), index(place),
      gridCell(make<IconHeadItem>("component_grid_bg128", hero->icon, "component_grid_border128")),
      take_(make<Button>(ResourceStore::getLang(buttonText))) {
    const auto background = make<SkinBitmap>("tavern_petItembg");
    add(background);
    gridCell->setStyleName("tavernPetItem_iconbg");
    add(gridCell);

    const auto name = BaseTextField::styled("tavernPetItem_heroName1");
    name->singleLineHtml(hero->nameText(FontSizes::FONT_SIZE_NORMAL), background->width());
    centre(*name, *background);
    add(name);

    lines_->setY(LINES_TOP);
    add(lines_);
    // The button hangs from the lower edge, and its y is also the lower limit for the text. It has
    // to be set before the first addLine().
    take_->setY(background->height() - take_->height() - BUTTON_SPACE);
    centre(*take_, *background);
    take_->clickCallBack = {this, &TavernHeroCard::onTake};
    add(take_);
}

void TavernHeroCard::addLine(const char* style, const std::string& html) {
    if (html.empty())
        return;
    const auto line = BaseTextField::styled(style);
    line->fitHtml(html);
    double end = 0;
    // Finds the lower end of the lines so far, or 0 for the first one.
    for (const Ref<DisplayObject>& before : lines_->children())
        end = std::max(end, before->y() + before->height());
    // The style gives y from the top of the card, while lines_ begins at 180. A style with y = 230
    // asks for 50 in here; if the lines before end at 64, the new one moves down to 64. It is
    // therefore the lowest line, and its end is the height of the whole block.
    line->setY(std::max(line->y() - LINES_TOP, end));
    lines_->add(line);
    // What is too much for the card becomes smaller.
    const double scale = std::min(1.0, (take_->y() - LINES_TOP) / (line->y() + line->height()));
    // With the button at 380 there is room for 200. A block that ends at 250 gets the scale 0.8, a
    // shorter one than 200 keeps 1. Positions inside lines_ are not scaled, so each call works out
    // the scale afresh and it does not add up.
    lines_->setScale(scale);
    // Scaling draws the lines towards the left edge: one at x = 40 would appear at 32. Moving the
    // block by 40 * 0.2 = 8 brings it back to 40.
    lines_->setX(line->x() * (1 - scale));
}

// One name serves as the style of the field and as the key of its text, so both must exist under
// it.
void TavernHeroCard::addValue(const char* style, int property) {
    addLine(style, ResourceStore::getHtmlLang(style, {data->getExtAttrInfo(property)}));
}

void TavernHeroCard::onClick() {
    NotificationBus::sendNotification(NotificationIds::TAVERN_SELECTEDHERO, data.get());
}

void TavernHeroCard::onTake() {
    // The choice of the hero is announced before the wish to take him.
    onClick();
    // The place is the one in the server's list. The kind goes along because JUNK is taken by
    // another request than the other kinds.
    NotificationBus::sendNotification(NotificationIds::TAVERN_GETHERO, index, data->kind);
}
