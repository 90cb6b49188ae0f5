#include "game/features/tavern/TavernHeroCard.h"

#include "core/config/FontSizes.h"
#include "core/config/NotificationIds.h"
#include "core/config/QualityColors.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/widgets/IconHeadItem.h"

using Keys = GamePropertyKeys;

namespace {

constexpr double BUTTON_SPACE = 25; // below the button

// By the kind of the hero.
constexpr const char* BUTTONS[] = {"", "tavernPetItem_garbageBtn", "tavernPetItem_normalBtn", "tavernPetItem_wellBtn",
                                   "tavernPetItem_usePetBtn"};

} // namespace

bool TavernHeroCard::isKnown(int kind) {
    return kind >= TavernCollectionHeroRecord::JUNK && kind <= TavernCollectionHeroRecord::UNIQUE;
}

TavernHeroCard::TavernHeroCard(const Ref<TavernCollectionHeroRecord>& hero, int place)
    : data(hero), index(place),
      gridCell(make<IconHeadItem>("component_grid_bg128", hero->icon, "component_grid_border128")) {
    const auto background = make<SkinBitmap>("tavern_petItembg");
    add(background);
    const double width = background->width();
    gridCell->setStyleName("tavernPetItem_iconbg");
    add(gridCell);

    const auto name = BaseTextField::styled("tavernPetItem_heroName1");
    name->singleLineHtml(hero->nameText(FontSizes::FONT_SIZE_NORMAL), width);
    name->setX((width - name->width()) / 2);
    add(name);

    switch (hero->kind) {
    case TavernCollectionHeroRecord::JUNK:
        fillJunk();
        break;
    case TavernCollectionHeroRecord::FOOD:
        fillFood();
        break;
    case TavernCollectionHeroRecord::WELL:
        fillWell();
        break;
    case TavernCollectionHeroRecord::UNIQUE:
        fillUnique();
        break;
    }
    const auto take = make<Button>(ResourceStore::getLang(BUTTONS[hero->kind]));
    take->setPosition((width - take->width()) / 2, background->height() - take->height() - BUTTON_SPACE);
    take->clickCallBack = {this, &TavernHeroCard::onTake};
    add(take);
}

void TavernHeroCard::addLine(const char* style, const std::string& html) {
    const auto line = BaseTextField::styled(style);
    line->fitHtml(html);
    add(line);
}

void TavernHeroCard::fillJunk() {
    addLine("tavernPetItem_sellMoney",
            ResourceStore::getHtmlLang("tavernPetItem_sellMoney", {data->getExtAttrInfo(Keys::HERO_PRICE)}));
}

void TavernHeroCard::fillFood() {
    std::string desc;
    if (const std::string type = data->getExtAttrInfo(Keys::HERO_PROP_TYPE); !type.empty() && type != "0") {
        const std::string attribute = ResourceStore::getLang("tavernPetItem_heroSkill" + type);
        addLine("tavernPetItem_heroSkill", ResourceStore::getHtmlLang("tavernPetItem_heroSkill", {attribute}));
        desc = ResourceStore::getHtmlLang("tavernSelectItem_detailTitle1", {attribute}) + "<br>";
    }
    if (const std::string skill = data->getExtAttrInfo(Keys::TEAM_SKILL); !skill.empty()) {
        addLine("tavernPetItem_teamSkill", ResourceStore::getHtmlLang("tavernPetItem_teamSkill", {skill}));
        addLine("tavernSelectItem_teamSkillDetail", data->getExtAttrInfo(Keys::TEAM_SKILL_DESC));
        desc += ResourceStore::getHtmlLang("tavernSelectItem_detailTitle2");
    }
    addLine("tavernSelectItem_normalPetDesc", desc);
}

void TavernHeroCard::fillWell() {
    addLine("tavernSelectItem_detail3", Html::coloured(data->getExtAttrInfo(Keys::HERO_DESC), QualityColors::WHITE2));
    addLine("tavernSelectItem_wellPetDesc", ResourceStore::getHtmlLang("tavernSelectItem_wellPetDesc"));
}

void TavernHeroCard::fillUnique() {
    const auto addValue = [this](const char* name, int key) {
        addLine(name, ResourceStore::getHtmlLang(name, {data->getExtAttrInfo(key)}));
    };
    addValue("tavernSelectItem_strength", Keys::BASE_STRENGTH);
    addValue("tavernSelectItem_wistom", Keys::BASE_INTELLECT);
    addValue("tavernSelectItem_uniqueSkill", Keys::BASE_UNIQUESKILL);
    addValue("tavernSelectItem_petSkill", Keys::SKILL_NAME);
    addLine("tavernSelectItem_petSkillDesc",
            Html::coloured(data->getExtAttrInfo(Keys::SKILL_DESC), QualityColors::GOLD));
    if (data->getExtAttrInfo(Keys::SERVER_UNIQUE) == "1")
        addLine("tavernSelectItem_onlyText",
                Html::coloured(ResourceStore::getLang("tavernSelectItem_onlyText"), QualityColors::RED));
}

void TavernHeroCard::onClick() {
    NotificationBus::sendNotification(NotificationIds::TAVERN_SELECTEDHERO, data.get());
}

void TavernHeroCard::onTake() {
    onClick();
    NotificationBus::sendNotification(NotificationIds::TAVERN_GETHERO, index, data->kind);
}
