#include "game/features/tavern/TavernCollectionView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "game/features/tavern/TavernCollectionHeroDetail.h"
#include "game/features/tavern/TavernCollectionSetRow.h"
#include "game/features/tavern/TavernController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

constexpr Point FIRST = {5, 10}; // the place of the first set
constexpr double SPACE = 20;     // between two sets, with a line in it

} // namespace

TavernCollectionView::TavernCollectionView()
    : detail_(make<TavernCollectionHeroDetail>()),
      list_(make<ScrollList>("tavernColPanel_sb", this, false, true, true)) {
    setTitle(ResourceStore::getLang("TavernColPanelTitle"));
    addScaledBg("component_bg_rect", {15, 60, 930, 530});
    add(make<SkinBitmap>("component_bg_embed", "tavernfoodpanelbg"));
    add(make<SkinBitmap>("component_bg_vline", "tavernColPanel_vline"));
    detail_->setStyleName("tavernColPanel_leftArea");
    add(detail_);
    list_->bringToFront();
}

void TavernCollectionView::updateView() {
    const TavernController& tavern = controllers().tavern();
    list_->removeAll();
    double y = FIRST.y;
    for (const TavernCollectionRecord& set : tavern.collections) {
        const auto row = make<TavernCollectionSetRow>(set, tavern.collectionHeroes);
        row->clickCallBack = {detail_, &TavernCollectionHeroDetail::setData};
        row->setPosition(FIRST.x, y);
        list_->add(row);
        y += row->height() + SPACE;
        const auto line = make<SkinBitmap>("tavern_hline", "taverncolpetitem_line");
        line->setY(y - SPACE / 2);
        list_->add(line);
    }
    list_->settle();
}
