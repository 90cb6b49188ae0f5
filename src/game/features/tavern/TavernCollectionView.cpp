/*
 * Joins the list of collections to the detail of one hero. A tap runs from a cell through its row
 * and the list straight into setData of the detail, without passing through this window.
 */
#include "game/features/tavern/TavernCollectionView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/features/tavern/TavernCollectionHeroDetail.h"
#include "game/features/tavern/TavernCollectionList.h"

TavernCollectionView::TavernCollectionView()
    : detail_(make<TavernCollectionHeroDetail>()), list_(make<TavernCollectionList>(*this)) {
    setTitle(ResourceStore::getLang("TavernColPanelTitle"));
    addScaledBg("component_bg_rect", {15, 60, 930, 530});
    add(make<SkinBitmap>("component_bg_embed", "tavernfoodpanelbg"));
    add(make<SkinBitmap>("component_bg_vline", "tavernColPanel_vline"));
    detail_->setStyleName("tavernColPanel_leftArea");
    add(detail_);
    // Set here, before any updateView, because the rows take the callback while they are built.
    list_->clickCallBack = {detail_, &TavernCollectionHeroDetail::setData};
    list_->bringToFront();
}

void TavernCollectionView::updateView() {
    list_->updateView();
}
