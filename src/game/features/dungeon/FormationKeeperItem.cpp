/*
 * Draws one keeper and answers a tap on him with a battle request or a tip. setData stores who he
 * is and setState then picks the picture, so setData has to come first: the choice depends on
 * whether the stored keeper is the leader. onClick works from the same stored data and state.
 */
#include "game/features/dungeon/FormationKeeperItem.h"

#include "core/config/FontSizes.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/dungeon/FormationDungeonMessages.h"
#include "game/features/dungeon/FormationRaidsPopup.h"

FormationKeeperItem::FormationKeeperItem()
    : bitmap_(make<SkinBitmap>("formation_keeper_lock")), keeperName_(make<BaseTextField>()) {
    setChildrenTakePointer(false);
    keeperName_->setStyleName("matrix_keeperPintName");
    add(bitmap_);
    add(keeperName_);
}

Point FormationKeeperItem::extent() const {
    return {bitmap_->width(), bitmap_->height()};
}

void FormationKeeperItem::setData(const FormationDungeonEntryRecord& keeper, int pointId, int formationId) {
    keeperData_ = keeper;
    ownerPointId_ = pointId;
    ownerFormationId_ = formationId;
    constexpr double MOST_WIDTH = 170; // the next keeper stands 180 further on
    keeperName_->fitText(keeper.keeperName, MOST_WIDTH);
    // Half the spare width goes to each side: a name 60 wide on a picture of 100 starts at 20. A
    // name wider than the picture gets a negative x and juts out equally on both sides.
    keeperName_->setX((extent().x - keeperName_->width()) / 2);
}

void FormationKeeperItem::setState(int state) {
    state_ = state;
    // A dimmed keeper shares the unlocked picture and differs by alpha alone: a leader in state 2
    // gets formation_point_unlock at 0.6.
    const std::string look = state == KEEPER_PASS                            ? "pass"
                             : state == KEEPER_DIM || state == KEEPER_UNLOCK ? "unlock"
                                                                             : "lock";
    bitmap_->setBg((isLeader() ? "formation_point_" : "formation_keeper_") + look);
    bitmap_->setAlpha(state == KEEPER_DIM ? 0.6 : 1);
}

void FormationKeeperItem::onClick() {
    // The sweep is asked about first, so while one runs even a keeper who could be fought gives
    // only the tip.
    if (!FormationRaidsPopup::isRaidsComplete)
        FloatingNotice::showFailTip(ResourceStore::getLang("matrix_raidsOptionTip"));
    else if (state_ == KEEPER_UNLOCK || state_ == KEEPER_PASS)
        FormationDungeonMessages::CG_BREAK_FROMATION(keeperData_.keeperId, ownerPointId_, ownerFormationId_);
    else
        showTip();
}

void FormationKeeperItem::showTip() const {
    if (state_ == KEEPER_DIM)
        FloatingNotice::showFailTip(ResourceStore::getLang("matrix_keeperPass"));
    else if (state_ == KEEPER_LOCK)
        FloatingNotice::showFailTip(isLeader() ? ResourceStore::getLang("matrix_keeperLeaderTip")
                                               : keeperData_.keeperName);
}
