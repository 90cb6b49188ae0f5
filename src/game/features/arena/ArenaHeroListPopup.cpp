#include "game/features/arena/ArenaHeroListPopup.h"

#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/DisplayUtil.h"
#include "game/config/PanelIds.h"
#include "game/features/arena/ArenaHeroListRow.h"

namespace {

constexpr double FIRST_ROW = 70;
constexpr double INDENT = 170;

} // namespace

ArenaHeroListPopup::ArenaHeroListPopup() : background_(make<SkinBitmap>("arena_heroListBg")) {
    panelId = PanelIds::HEROLIST;
    modal = false; // it darkens all by itself
    ScreenAlign::alginScreenCenter(background_);
    add(background_);
    const Ref<SkinBitmap> title = make<SkinBitmap>("arena_heroListTitle");
    title->setPosition((StageLayers::WIN_WIDTH - title->width()) / 2, background_->y());
    add(title);
    rowArea_->setPosition(background_->x() + INDENT, background_->y() + FIRST_ROW);
    add(rowArea_);
}

void ArenaHeroListPopup::show() {
    DisplayUtil::drawRect(this, StageLayers::window(), 0.6);
    BasePanel::show();
}

void ArenaHeroListPopup::hide() {
    BasePanel::hide();
    PopupMenu::hide();
}

// Rows beyond the last player keep whom they have shown.
void ArenaHeroListPopup::update(const std::vector<ArenaOpponentRecord>& players) {
    for (size_t i = 0; i < players.size(); ++i) {
        if (i == rows_.size()) {
            rows_.push_back(make<ArenaHeroListRow>(int(i)));
            rows_[i]->menuCallBack = {this,
                                      [this](const Long64& playerId, int choice) { menuCallBack(playerId, choice); }};
            rows_[i]->setY(double(i) * ArenaHeroListRow::HEIGHT);
            rowArea_->add(rows_[i]);
        }
        rows_[i]->setData(players[i]);
    }
}

void ArenaHeroListPopup::clear() {
    rowArea_->removeAll();
    rows_.clear();
}
