/*
 * Builds the scrolling list of collections anew from what the tavern controller holds at that
 * moment. Each collection becomes a row that looks up its own heroes, and the height of each row
 * decides where the next one begins.
 */
#include "game/features/tavern/TavernCollectionList.h"

#include "core/ui/img/SkinBitmap.h"
#include "game/features/tavern/TavernCollectionSetRow.h"
#include "game/features/tavern/TavernController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

constexpr Point FIRST = {5, 10}; // the place of the first collection
constexpr double SPACE = 20;     // between two collections, with a line in it

} // namespace

TavernCollectionList::TavernCollectionList(Sprite& parent)
    : ScrollList("tavernColPanel_sb", &parent, false, true, true) {}

void TavernCollectionList::updateView() {
    const TavernController& tavern = controllers().tavern();
    removeAll();
    double y = FIRST.y;
    for (const TavernCollectionRecord& set : tavern.collections) {
        const auto row = make<TavernCollectionSetRow>(set, tavern.collectionHeroes);
        // The row gets the callback as it is now, so the list's own must be set before updateView.
        row->clickCallBack = clickCallBack;
        row->setPosition(FIRST.x, y);
        add(row);
        y += row->height() + SPACE;
        const auto line = make<SkinBitmap>("tavern_hline", "taverncolpetitem_line");
        // A row 200 high at y 10 moves y to 230, which puts the line at 220, midway in the gap.
        line->setY(y - SPACE / 2);
        add(line);
    }
    settle();
}
