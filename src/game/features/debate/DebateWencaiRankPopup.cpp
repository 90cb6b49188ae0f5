/*
 * Builds a table of a title row and ten player rows once, then only changes its texts. addRow
 * creates the text fields at their height, and fill sets the texts and centres each in its column.
 * setPlayers runs through all ten rows each time, so a new ranking replaces the old one
 * completely.
 */
#include "game/features/debate/DebateWencaiRankPopup.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "game/config/PanelIds.h"

namespace {

constexpr size_t ROWS = 10;
// Measured from the left edge of the table, which is 435 wide; each text is centred on its
// column's middle.
constexpr int MIDDLES[] = {30, 150, 270, 405}; // of the four columns
constexpr double COLUMN_WIDTH = 140;           // a longer text ends in "..."
constexpr double ROW_WIDTH = 435;
constexpr double TITLES = 37;
constexpr double FIRST_ROW = 75;
constexpr double GAP = 15;
// The names of the first three players.
constexpr uint32_t COLOURS[] = {QualityColors::ORANGE, QualityColors::PURPLE, QualityColors::BLUE};

} // namespace

DebateWencaiRankPopup::DebateWencaiRankPopup() {
    panelId = PanelIds::WEN_CAI;
    modal = false; // the window darkens the screen by itself
    const auto ground = make<SkinBitmap>("arena_heroListBg"), title = make<SkinBitmap>("debate_wencaiTitle");
    // The ground is centred first, since the title and the whole table take their height from it.
    ScreenAlign::alginScreenCenter(ground);
    add(ground);
    title->setY(ground->y());
    centre(*title);
    add(title);

    // This has to be set before the first addRow, which adds its y to this corner.
    origin_ = {(StageLayers::WIN_WIDTH - ROW_WIDTH) / 2, ground->y()};
    std::vector<std::string> titles;
    for (const char* column : {"rank", "name", "level", "wencai"})
        titles.push_back(ResourceStore::getLang("wencai_" + std::string(column) + "Text"));
    fill(addRow("wencai_titleText", TITLES), titles);
    for (size_t i = 0; i < ROWS; ++i) {
        // The distance between rows follows the style's height: with 20 it is 35, and the third
        // row starts at 75 + 2 * 35 = 145 below the table's top.
        const double step = ResourceStore::getStyle("wencai_rankText").h + GAP;
        rows_.push_back(addRow("wencai_rankText", FIRST_ROW + step * double(i)));
        // The colours belong to the places and not to the players, so setting them once here is
        // enough.
        if (i < std::size(COLOURS))
            for (const Ref<BaseTextField>& text : rows_.back())
                text->setTextColor(COLOURS[i]);
    }
}

DebateWencaiRankPopup::WencaiRankRow DebateWencaiRankPopup::addRow(const std::string& styleName, double y) {
    WencaiRankRow row(std::size(MIDDLES));
    for (Ref<BaseTextField>& text : row) {
        text = addText(*this, styleName);
        text->setY(origin_.y + y);
    }
    return row;
}

void DebateWencaiRankPopup::fill(const WencaiRankRow& row, const std::vector<std::string>& texts) const {
    for (size_t i = 0; i < row.size(); ++i) {
        row[i]->fitText(texts[i], COLUMN_WIDTH);
        // The width is known only after the text has been fitted, so the position is worked out
        // anew with each fill.
        row[i]->setX(origin_.x + MIDDLES[i] - row[i]->width() / 2);
    }
}

void DebateWencaiRankPopup::show() {
    DisplayUtil::drawRect(this, StageLayers::window(), 0.6);
    BasePanel::show();
}

void DebateWencaiRankPopup::setPlayers(const std::vector<GiftRankRecord>& players) {
    for (size_t i = 0; i < ROWS; ++i) {
        // With fewer than ten players the remaining rows are blanked, or names from a longer
        // ranking would stay. Players beyond the tenth are ignored.
        if (i >= players.size()) {
            fill(rows_[i], {"", "", "", ""});
            continue;
        }
        const GiftRankRecord& player = players[i];
        fill(rows_[i], {ResourceStore::getLang("herolist_rank", {i + 1}), player.name,
                        ResourceStore::getLang("herolist_level", {player.level}), std::to_string(player.giftVal)});
    }
}
