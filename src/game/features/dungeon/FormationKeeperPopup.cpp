/*
 * Lays out the keepers of one point and remembers the last state it was told for each keeper id.
 * setKeeperStates stores the states and updates the items in sight; showKeepers reads them when it
 * fills the items for a point. The items come from a pool that grows on demand and is reused from
 * point to point. isUnlocked and countUnlocked answer from the stored states, whether the popup is
 * open or not.
 */
#include "game/features/dungeon/FormationKeeperPopup.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/dungeon/FormationKeeperItem.h"
#include "game/widgets/ModalClickMask.h"

#include <algorithm>

FormationKeeperPopup::FormationKeeperPopup() : clickDesc_(make<BaseTextField>()) {
    // The mask goes in first, so that the keepers added later lie above it.
    add(make<ModalClickMask>(Callback<void()>{this, &FormationKeeperPopup::close}));
    const auto background = make<SkinBitmap>("formation_keeperBg");
    background->setPosition((StageLayers::WIN_WIDTH - background->width()) / 2,
                            (StageLayers::WIN_HEIGHT - background->height()) / 2);
    add(background);
    clickDesc_->setStyleName("KeeperInfo_clickDesc");
    clickDesc_->singleLineHtml(ResourceStore::getHtmlLang("KeeperInfo_clickDesc"));
    clickDesc_->setX((StageLayers::WIN_WIDTH - clickDesc_->textWidth()) / 2);
    add(clickDesc_);
    close();
}

void FormationKeeperPopup::showKeepers(const FormationDungeonGroupRecord& point, int formationId) {
    // The pool may hold more items than this point has keepers; those left over from a larger
    // point must not stay in sight.
    for (const Ref<FormationKeeperItem>& item : keeperPool_)
        item->setVisible(false);
    for (size_t i = 0; i < point.keepers.size(); ++i) {
        const FormationDungeonEntryRecord& keeper = point.keepers[i];
        FormationKeeperItem& item = itemAt(i);
        const Point middle{(StageLayers::WIN_WIDTH - item.extent().x) / 2,
                           (StageLayers::WIN_HEIGHT - item.extent().y) / 2};
        if (keeper.keeperKind == FormationDungeonEntryRecord::KEEPER_LEADER) {
            item.setPosition(middle);
            clickDesc_->setY(middle.y - 120);
        } else { // in rows of two, with a gap where the leader stands in the list
            // From the middle, index 0 stands at (-90, -90), 1 at (90, -90), 2 at (-90, 100) and 3
            // at (90, 100). The index counts the leader too, which is what leaves the gap.
            item.setPosition(middle + Point{i % 2 * 180.0 - 90, double(i / 2) * 190 - 90});
        }
        item.setData(keeper, point.pointId, formationId);
        const auto state = keeperStates_.find(keeper.keeperId);
        // A keeper of whom no state has come counts as locked. The state follows setData, because
        // the picture depends on the kind of keeper.
        item.setState(state == keeperStates_.end() ? FormationKeeperItem::KEEPER_LOCK : state->second);
        item.setVisible(true);
    }
}

FormationKeeperItem& FormationKeeperPopup::itemAt(size_t index) {
    while (keeperPool_.size() <= index) {
        keeperPool_.push_back(make<FormationKeeperItem>());
        add(keeperPool_.back());
    }
    return *keeperPool_[index];
}

void FormationKeeperPopup::setKeeperStates(const std::vector<FormationDungeonStateRecord>& states) {
    for (const auto& [id, state] : states) {
        keeperStates_[id] = state;
        // A hidden item may still carry a keeper of an earlier point, so it is passed over;
        // showKeepers gives it the stored state when it is used again.
        for (const Ref<FormationKeeperItem>& item : keeperPool_)
            if (item->visible() && item->keeperId() == id)
                item->setState(state);
    }
}

bool FormationKeeperPopup::isUnlocked(int keeperId) const {
    const auto found = keeperStates_.find(keeperId);
    return found != keeperStates_.end() && found->second == FormationKeeperItem::KEEPER_UNLOCK;
}

int FormationKeeperPopup::countUnlocked() const {
    return int(std::ranges::count_if(
        keeperStates_, [](const auto& keeper) { return keeper.second == FormationKeeperItem::KEEPER_UNLOCK; }));
}

void FormationKeeperPopup::destroy() {
    close();
    keeperStates_.clear();
}
