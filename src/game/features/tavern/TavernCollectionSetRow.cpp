/*
 * Lays out one collection: the rewards with their hire buttons, an arrow, and a grid of the
 * members. The constructor fills the members first, because whether all of them are held decides
 * if the rewards are lit and can be hired. Then it measures the filled areas and sets them side by
 * side. A tap on a hero goes out through clickCallBack, while a tap on a hire button sends a
 * notification with the ids of the collection and the general.
 */
#include "game/features/tavern/TavernCollectionSetRow.h"

#include "core/config/NotificationIds.h"
#include "core/config/QualityColors.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/Html.h"
#include "game/features/generals/HireablePetRecord.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/tavern/TavernHeroGridCell.h"
#include "game/frame/ControllerRegistry.h"

#include <algorithm>

namespace {

constexpr size_t COLUMNS = 4;
constexpr double COLUMN_WIDTH = 98, ROW_HEIGHT = 103; // of members
constexpr double SPACE = 14;                          // beside the arrow
constexpr double BUTTON_SPACE = 5;                    // between a reward and the button beside it
constexpr double REWARD_SPACE = 10;                   // between that button and the next reward

// Gives nothing when the server sent no hero for this id; the callers then still make a cell, but
// a dark one without a tap.
Ref<TavernCollectionHeroRecord> heroOf(const TavernController::Heroes& heroes, int templateId) {
    const auto found = std::ranges::find(heroes, templateId, &TavernCollectionHeroRecord::templateId);
    return found == heroes.end() ? nullptr : *found;
}

// Whether the player has this general, or can call him back.
bool isHeld(int templateId) {
    if (controllers().pet().getPetByTemplateId(templateId))
        return true;
    const Ref<HireablePetRecord> pet = controllers().pet().getHireablePet(templateId);
    // Being in the offer is not enough: the flag must be 1 and the prestige must reach the need.
    // With a need of 500, 500 counts and 499 does not.
    return pet && pet->returnFlag == 1 &&
           controllers().playerProps().playerPropMap[GamePropertyKeys::PRESTIGE].toInt() >= pet->needPrestige;
}

// Whether this general is with the player, or in the offer of the tavern.
bool isKnown(int templateId) {
    // Wider than isHeld, since any entry in the offer counts, whatever its flag or prestige.
    const PetRosterController& roster = controllers().pet();
    return roster.getPetByTemplateId(templateId) || roster.getHireablePet(templateId);
}

} // namespace

TavernCollectionSetRow::TavernCollectionSetRow(const TavernCollectionRecord& set,
                                               const TavernController::Heroes& heroes)
    : rewards_(make<Sprite>()), members_(make<Sprite>()) {
    // One member who is not held, or has no record, makes this false for good. A set without
    // members counts as complete.
    bool isComplete = true;
    for (size_t i = 0; i < set.memberIds.size(); ++i) {
        const Ref<TavernCollectionHeroRecord> hero = heroOf(heroes, set.memberIds[i]);
        const bool isThere = hero && isHeld(set.memberIds[i]);
        const Ref<TavernHeroGridCell> cell = addCell(*members_, hero, isThere);
        // Fills row by row: member 5 has column 1 and row 1, and so lies at 98, 103.
        cell->setPosition(double(i % COLUMNS) * COLUMN_WIDTH, double(i / COLUMNS) * ROW_HEIGHT);
        isComplete = isComplete && isThere;
    }
    for (const int id : set.rewardIds)
        addReward(set.collectId, heroOf(heroes, id), isComplete);

    const auto arrow = make<SkinBitmap>("tavern_arrow");
    double x = 0;
    // Measured after both areas are filled, as their sizes come from their children. The tallest
    // part sets the height, and the others are centred on it: an arrow 40 high beside 200 lies at
    // y 80.
    const double height = std::max({rewards_->height(), members_->height(), arrow->height()});
    for (DisplayObject* part : std::initializer_list<DisplayObject*>{rewards_, arrow, members_}) {
        part->setPosition(x, (height - part->height()) / 2);
        add(part);
        x += part->width() + SPACE;
    }
}

Ref<TavernHeroGridCell> TavernCollectionSetRow::addCell(Sprite& area, const Ref<TavernCollectionHeroRecord>& hero,
                                                        bool isLit) {
    const auto cell = make<TavernHeroGridCell>(hero);
    cell->setLight(isLit);
    // Looks at the row's callback when the tap comes, so the owner can set it after the
    // constructor has made the cells.
    cell->clickCallBack = {this, [this, hero] {
                               if (hero)
                                   clickCallBack(hero);
                           }};
    area.add(cell);
    return cell;
}

void TavernCollectionSetRow::addReward(int collectId, const Ref<TavernCollectionHeroRecord>& hero, bool isComplete) {
    const int templateId = hero ? hero->templateId() : 0;
    const bool isObtained = hero && isKnown(templateId);
    const auto hire = make<Button>(ResourceStore::getLang("tavernColGrid_btn"));
    // Must be taken before addCell, which puts the new cell into the same area and would change
    // its height. After a first reward 130 high, the next begins at 140.
    const double y = rewards_->childCount() ? rewards_->height() + REWARD_SPACE : 0;
    const Ref<TavernHeroGridCell> cell = addCell(*rewards_, hero, isComplete);
    // Centres the cell over its button, which stays at x 0: a cell 90 wide over a button 120 wide
    // lies at x 15.
    cell->setPosition((hire->width() - cell->width()) / 2, y);
    hire->setY(y + cell->height() + BUTTON_SPACE);
    hire->setDisabled(!hero || !isComplete || isObtained);
    // Takes the two ids by value, so the button needs neither the record of the set nor that of
    // the hero later on.
    hire->clickCallBack = [collectId, templateId](Button&) {
        NotificationBus::sendNotification(NotificationIds::TAVERN_COLLECTION, collectId, templateId);
    };
    // The tip explains just this reason for a dead button; a set that is not complete shows none.
    if (isObtained) {
        hire->tipShowCallBack = [] {
            ToolTip::show(Html::coloured(ResourceStore::getLang("tavernColPetItem_btnTip"), QualityColors::RED));
        };
        hire->tipHideCallBack = &ToolTip::hide;
    }
    rewards_->add(hire);
}
