/*
 * Keeps one item for each boat owner in a map sorted by owner id, and decides which of them hang
 * in the scroll list. boats_ holds them all, shown or not, while river_ holds those on display in
 * the order in which layout places them. updateBoats makes or refreshes items, then calls
 * chooseShown before layout, because layout only places what already hangs in the river.
 */
#include "game/features/convoy/ConvoyBoatList.h"

#include "core/ui/core/Button.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/convoy/ConvoyBoatItem.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"

#include <algorithm>

namespace {

constexpr int COLUMNS = 2;
constexpr double COLUMN_WIDTH = 338;
constexpr double ROW_HEIGHT = 100;

const Long64& ownId() {
    return controllers().playerProps().playerBrief.roleId;
}

} // namespace

ConvoyBoatList::ConvoyBoatList()
    : river_(make<ScrollList>("BoatListUI_scrollLayer", this)),
      enemyButton_(make<Button>("", "convoy_enemiesIcon", "convoy_enemiesIcon")) {
    add(make<StyledLabel>("convoymain_tip", "convoymain_tip"));
    enemyButton_->setStyleName("convoy_enemiesIcon");
    enemyButton_->glowOnPress = true;
    enemyButton_->clickCallBack = {this, &ConvoyBoatList::markEnemies};
    enemyButton_->setVisible(false);
    add(enemyButton_);
}

ConvoyBoatList::~ConvoyBoatList() = default;

// ---- What the server says

void ConvoyBoatList::setBoatTemplates(const std::vector<ConvoyBoatTemplateRecord>& grades) {
    grades_.clear();
    for (const ConvoyBoatTemplateRecord& grade : grades)
        grades_[grade.id] = grade;
}

void ConvoyBoatList::updateBoats(const std::vector<ConvoyBoatRecord>& boats) {
    for (const ConvoyBoatRecord& boat : boats) {
        // operator[] makes an empty entry for an owner not seen before, so a null Ref here means a
        // new boat. A known boat keeps its item and callback.
        Ref<ConvoyBoatItem>& item = boats_[boat.ownerId];
        if (!item) {
            item = make<ConvoyBoatItem>();
            item->attackCallBack = {this, [this](const ConvoyBoatRecord& attacked) { attackCallBack(attacked); }};
        }
        item->setData(boat, gradeOf(boat));
        item->setEnemy(isEnemy(boat.ownerId));
    }
    chooseShown();
    layout();
}

void ConvoyBoatList::removeBoats(const std::vector<Long64>& ownerIds) {
    for (const Long64& ownerId : ownerIds)
        if (const auto gone = boats_.find(ownerId); gone != boats_.end()) {
            // The river must let go of the item too, since it can be a child there as well as an
            // entry in the map.
            gone->second->removeFromParent();
            boats_.erase(gone);
        }
    layout();
}

void ConvoyBoatList::removeAllBoats() {
    river_->removeAll();
    boats_.clear();
    showsEnemies_ = false;
    layout();
    river_->reset();
}

void ConvoyBoatList::setEnemyIds(const std::vector<Long64>& ids) {
    enemyIds_ = ids;
    for (const auto& [ownerId, item] : boats_)
        item->setEnemy(isEnemy(ownerId));
    layout();
}

// ---- Which boats there are

const ConvoyBoatRecord* ConvoyBoatList::find(const Long64& ownerId) const {
    // The pointer leads into the item, so it must not be kept beyond the removal of the boat.
    const auto found = boats_.find(ownerId);
    return found == boats_.end() ? nullptr : &found->second->data();
}

const ConvoyBoatTemplateRecord* ConvoyBoatList::gradeOf(const ConvoyBoatRecord& boat) const {
    const auto found = grades_.find(boat.tmplId);
    return found == grades_.end() ? nullptr : &found->second;
}

const ConvoyBoatTemplateRecord* ConvoyBoatList::ownBoatTemplate() const {
    const ConvoyBoatRecord* own = find(ownId());
    return own ? gradeOf(*own) : nullptr;
}

bool ConvoyBoatList::isEnemy(const Long64& ownerId) const {
    return std::ranges::find(enemyIds_, ownerId) != enemyIds_.end();
}

// ---- What is shown

void ConvoyBoatList::chooseShown() {
    int counted = 0;
    for (const auto& [ownerId, item] : boats_) {
        // The count includes the boats that concern the player. With 60 boats, the first 50 by
        // owner id are shown, and of the last 10 only those that concern him, so the river can
        // hold more than MAXBOAT.
        const bool concernsPlayer = ownerId == ownId() || isEnemy(ownerId) || item->data().escortId == ownId();
        if (++counted > MAXBOAT && !concernsPlayer)
            item->removeFromParent();
        else if (item->parent() != river_.get())
            ownerId == ownId() ? river_->addAt(item, 0) : river_->add(item);
    }
}

void ConvoyBoatList::layout() {
    int place = 0;
    for (const Ref<DisplayObject>& item : river_->children()) {
        // Places count from 0: place 5 is column 5 % 2 = 1 and row 5 / 2 = 2, so x = 338 and y =
        // 200.
        item->setPosition(place % COLUMNS * COLUMN_WIDTH, place / COLUMNS * ROW_HEIGHT); // NOLINT: whole rows
        ++place;
    }
    river_->settle();
    // Boats that chooseShown left out count here as well.
    enemyButton_->setVisible(std::ranges::any_of(boats_, [&](const auto& boat) { return isEnemy(boat.first); }));
}

// Only the enemies of this moment are marked, not those who come later.
void ConvoyBoatList::markEnemies() {
    if (std::exchange(showsEnemies_, true))
        return;
    for (const auto& [ownerId, item] : boats_)
        item->showEnemyMark();
}

void ConvoyBoatList::rock(int now) {
    // Boats left out have no parent, and rows out of view are skipped. With the view at y 250 and
    // 300 high, the row at 200 rocks because it ends at 300, while the row at 100 does not.
    const Rect seen = river_->seen();
    for (const auto& [ownerId, item] : boats_)
        if (item->parent() && item->y() + ROW_HEIGHT > seen.y && item->y() < seen.y + seen.height)
            item->rock(now);
}
