/*
 * Shows one player of the ranking in fixed columns and offers a menu about him. The texts are made
 * once, with a colour that belongs to the place in the list and not to the player; setData changes
 * only their content and the id that a later menu choice will carry.
 */
#include "game/features/arena/ArenaHeroListRow.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/NarrowText.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

// Left edges in the row. The room for a text is the distance to the next edge, so the name has 510
// - 200 = 310.
constexpr int COLUMNS[] = {0, 100, 200, 510}; // rank, level, name, and the arrow that tells how the rank has moved
constexpr int WIDTH = 540;
// The names of the first three players.
constexpr uint32_t COLOURS[] = {QualityColors::ORANGE, QualityColors::PURPLE, QualityColors::BLUE};
constexpr int LARGE = 20;
constexpr double TOP = 5;

} // namespace

ArenaHeroListRow::ArenaHeroListRow(int place)
    : rank_(addColumn(0, place)), level_(addColumn(1, place)), name_(addColumn(2, place)), trend_(make<SkinBitmap>()) {
    // Covers the whole row, so that the gaps between the columns can be held too.
    DisplayUtil::drawHitByRect(this, {0, 0, WIDTH, HEIGHT});
    trend_->setPosition(COLUMNS[3], TOP);
    add(trend_);
}

Ref<BaseTextField> ArenaHeroListRow::addColumn(int column, int place) {
    const Ref<BaseTextField> text = addText(*this, "heroList_txt");
    text->setPosition(COLUMNS[column], TOP);
    // Places 0 to 2 get orange, purple and blue; from place 3 on the text keeps the format of its
    // style.
    if (place < int(std::size(COLOURS)))
        text->setDefaultFormat(BaseTextField::getTextFormat(LARGE, COLOURS[place]));
    return text;
}

void ArenaHeroListRow::setData(const ArenaOpponentRecord& player) {
    playerId_ = player.playerId;
    rank_->fitText(ResourceStore::getLang("herolist_rank", {player.rank}));
    level_->fitText(ResourceStore::getLang("herolist_level", {player.level}));
    // Done after the texts are set, since each new text has to fit its column of 100 again.
    narrow(*rank_, COLUMNS[1] - COLUMNS[0]);
    narrow(*level_, COLUMNS[2] - COLUMNS[1]);
    name_->fitText(player.name, COLUMNS[3] - COLUMNS[2]);
    // Only 1 and -1 count as a move; any other value gets the neutral picture.
    trend_->setBg(player.rankTrend == 1    ? "arena_rankTrend_up"
                  : player.rankTrend == -1 ? "arena_rankTrend_down"
                                           : "arena_rankTrend_0");
}

void ArenaHeroListRow::showLongPressTip() {
    if (Long64::compare(playerId_, controllers().playerProps().playerBrief.roleId))
        return;
    // The id is copied into the callback, so a choice still concerns the player who was held, even
    // if setData gives the row to another one while the menu is open.
    PopupMenu::showBeside({{ResourceStore::getLang("other_hero_option_0"), LOOK},
                           {ResourceStore::getLang("other_hero_option_1"), BEFRIEND}},
                          *this, {this, [this, playerId = playerId_](int choice) { menuCallBack(playerId, choice); }});
}
