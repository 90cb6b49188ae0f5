/*
 * Lays out a panel with column heads, a grid of players and two buttons. update replaces all rows,
 * and addItem and removeRow then keep them current one by one. Folding only slides the panel along
 * x. Hiding the figures is left to showFiguresCallBack, and the rows stay as they are.
 */
#include "game/features/holycity/HegemonyCityPlayerList.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/datagrid/ColumnHead.h"
#include "core/ui/datagrid/GridList.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/features/holycity/HegemonyCityPlayerRow.h"

namespace {

constexpr double FOLDED_WIDTH = 50; // stays on the screen
constexpr double FOLD_SECONDS = 0.2;
constexpr int FOOT = 74; // below the list

// The list is as high as the window lets it be.
Rect listArea(int height) {
    // The grid gets what is left between its own top and the foot: with a height of 600 and a
    // style y of 40, that is 600 - 40 - 74 = 486.
    const StyleRecord style = ResourceStore::getStyle(HegemonyCityPlayerRow::LIST_STYLE);
    return {double(style.x), double(style.y), double(style.w), double(height - style.y - FOOT)};
}

} // namespace

HegemonyCityPlayerList::HegemonyCityPlayerList(int height)
    : players_(make<GridList>(&GridList::row<HegemonyCityPlayerRow>, "", false, listArea(height))),
      foldBtn_(make<Button>("", "main_arrowUp", "main_arrowUp")),
      hideHerosBtn_(make<Button>(ResourceStore::getLang("HegemonyCity_playerhide"), "beauty_button", "beauty_button")) {
    const auto ground = make<SkinBitmap>("city_hegemony_bg");
    ground->setHeight(height);
    // The position of the panel, the centring of the button and the unfolded place in toggleFold
    // all rest on this width, so it is taken first.
    width_ = ground->width();
    add(ground);
    setX(StageLayers::WIN_WIDTH - width_);
    // Heads, rows and listArea share one style key, which keeps the columns in line.
    add(make<ColumnHead>(HegemonyCityPlayerRow::LIST_STYLE,
                         std::vector<std::string>{"CityplayerRenderer_name", "CityplayerRenderer_guild"}));
    add(players_);
    hideHerosBtn_->setPosition((width_ - hideHerosBtn_->width()) / 2, height - hideHerosBtn_->height() - 10);
    hideHerosBtn_->clickCallBack = {this, &HegemonyCityPlayerList::toggleFigures};
    add(hideHerosBtn_);
    foldBtn_->setStyleName("CityPlayerListUI_fadeBtn");
    foldBtn_->setY((height - foldBtn_->height()) / 2);
    foldBtn_->clickCallBack = {this, &HegemonyCityPlayerList::toggleFold};
    add(foldBtn_);
}

void HegemonyCityPlayerList::update(const std::vector<Ref<PlayerListRowRecord>>& players) {
    players_->recycleItems();
    for (const Ref<PlayerListRowRecord>& player : players)
        players_->addItem(player, false);
    // One ordering after the loop serves the whole batch.
    players_->reorderItems();
    players_->resetScroll();
}

void HegemonyCityPlayerList::addItem(const Ref<PlayerListRowRecord>& player) {
    if (!players_->updateItem(player))
        players_->addItem(player);
}

void HegemonyCityPlayerList::removeRow(const Long64& roleId) {
    // Returns right after the removal, so the loop never goes on with shifted indices. An id that
    // is not listed changes nothing.
    for (int i = 0; i < players_->length(); ++i)
        if (Ref<DataGridRowBase>(players_->getDataAt(i)).as<PlayerListRowRecord>()->roleId == roleId)
            return players_->removeItem(i);
}

void HegemonyCityPlayerList::toggleFold() {
    PopupMenu::hide();
    isShowing_ = !isShowing_;
    const char* arrow = isShowing_ ? "main_arrowUp" : "main_arrowUp2";
    foldBtn_->setStyle(arrow, arrow);
    // The target is a fixed place and not a step from the present x, so a tap in the middle of a
    // slide still leads to one of the two right places. Folded, the left edge lies 50 from the
    // right edge of the window.
    fold_ = Tween::to(this, FOLD_SECONDS).x(StageLayers::WIN_WIDTH - (isShowing_ ? width_ : FOLDED_WIDTH));
}

void HegemonyCityPlayerList::toggleFigures() {
    areFiguresShown_ = !areFiguresShown_;
    // The text names what the next tap will do: while the figures are shown it offers to hide
    // them.
    hideHerosBtn_->setText(
        ResourceStore::getLang(areFiguresShown_ ? "HegemonyCity_playerhide" : "HegemonyCity_playershow"));
    showFiguresCallBack(areFiguresShown_);
}
