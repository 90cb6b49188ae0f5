/*
 * Draws one point and, when it is tapped, either hands its stored record to onPointClick or shows
 * a tip with the reason why it stays shut. setData supplies the record and the formation it
 * belongs to, setState the picture and the answer to a tap.
 */
#include "game/features/dungeon/FormationPointItem.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/dungeon/FormationRaidsPopup.h"

FormationPointItem::FormationPointItem()
    : bitmap_(make<SkinBitmap>("formation_formation_lock")), pointName_(make<BaseTextField>()) {
    setChildrenTakePointer(false);
    pointName_->setStyleName("matrix_pointName");
    add(bitmap_);
    add(pointName_);
}

Point FormationPointItem::extent() const {
    return {bitmap_->width(), bitmap_->height()};
}

void FormationPointItem::setData(const FormationDungeonGroupRecord& point, int formationId) {
    pointData_ = point;
    ownerFormationId_ = formationId;
    // The name may be as wide as the picture but no wider, so the x computed next does not fall
    // below 0.
    pointName_->fitText(point.pointName, extent().x);
    pointName_->setX((extent().x - pointName_->width()) / 2);
}

void FormationPointItem::setState(int state) {
    state_ = state;
    // State 2 gets the unlocked picture at alpha 0.6, state 3 the same one at full strength.
    bitmap_->setBg(state == POINT_PASS                           ? "formation_formation_pass"
                   : state == POINT_DIM || state == POINT_UNLOCK ? "formation_formation_unlock"
                                                                 : "formation_formation_lock");
    bitmap_->setAlpha(state == POINT_DIM ? 0.6 : 1);
}

void FormationPointItem::onClick() {
    // The point's own reasons come before the sweep: a locked point names its lock even while a
    // sweep is running.
    if (state_ == POINT_LOCK)
        FloatingNotice::showFailTip(ResourceStore::getLang("matrix_pointTip"));
    else if (state_ == POINT_DIM)
        FloatingNotice::showFailTip(ResourceStore::getLang("matrix_keeperPass"));
    else if (!FormationRaidsPopup::isRaidsComplete)
        FloatingNotice::showFailTip(ResourceStore::getLang("matrix_raidsOptionTip"));
    else
        onPointClick(pointData_, ownerFormationId_);
}
