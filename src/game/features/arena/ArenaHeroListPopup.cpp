/*
 * Shows the ranking as a scrolling list on a background and keeps its rows from one update to the
 * next. New rows are made only when the ranking outgrows them, and their menu choices are passed
 * on through menuCallBack.
 */
#include "game/features/arena/ArenaHeroListPopup.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/utils/DisplayUtil.h"
#include "game/config/PanelIds.h"
#include "game/features/arena/ArenaHeroListRow.h"

ArenaHeroListPopup::ArenaHeroListPopup()
    : background_(make<SkinBitmap>("arena_heroListBg")),
      list_(make<ScrollList>("arena_heroListRows", this, false, true, true)) {
    panelId = PanelIds::HEROLIST;
    modal = false; // the window darkens the screen by itself
    // Must come first: the title and the list take their places from the background.
    ScreenAlign::alginScreenCenter(background_);
    add(background_);
    const Ref<SkinBitmap> title = make<SkinBitmap>("arena_heroListTitle");
    title->setPosition((StageLayers::WIN_WIDTH - title->width()) / 2, background_->y());
    add(title);
    const StyleRecord rows = ResourceStore::getStyle("arena_heroListRows"); // on the background
    // The style counts from the background's corner: a background at x 130.5 and a style x of 20
    // give 150, as the cast drops the fraction.
    list_->setViewportX(int(background_->x() + rows.x));
    list_->setViewportY(int(background_->y() + rows.y));
    list_->bringToFront();
}

void ArenaHeroListPopup::show() {
    DisplayUtil::drawRect(this, StageLayers::window(), 0.6);
    BasePanel::show();
}

void ArenaHeroListPopup::hide() {
    BasePanel::hide();
    // The menu is not part of this panel, so it has to be closed as well, or it could outlast the
    // row it belongs to.
    PopupMenu::hide();
}

// When the ranking has become shorter, the rows after its end stay as they were.
void ArenaHeroListPopup::update(const std::vector<ArenaOpponentRecord>& players) {
    for (size_t i = 0; i < players.size(); ++i) {
        // i never goes beyond rows_.size(), because each missing row is added at once. With 3 rows
        // and 5 players, the passes for i = 3 and i = 4 each make one.
        if (i == rows_.size()) {
            rows_.push_back(make<ArenaHeroListRow>(int(i)));
            // Looks up menuCallBack when a choice is made, so the owner may set it after the rows
            // exist.
            rows_[i]->menuCallBack = {this,
                                      [this](const Long64& playerId, int choice) { menuCallBack(playerId, choice); }};
            list_->addListItem(rows_[i]);
        }
        rows_[i]->setData(players[i]);
    }
    list_->layoutRows(ArenaHeroListRow::HEIGHT);
    list_->reset();
}
