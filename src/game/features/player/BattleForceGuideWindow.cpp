/*
 * Shows the battle force as a centred number and the advice as buttons in two columns of a scroll
 * list. The owner has to set entryCallback before refreshAll, since each new row takes it over
 * when it is made.
 */
#include "game/features/player/BattleForceGuideWindow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "game/config/PanelIds.h"
#include "game/features/player/GuideEntryRow.h"
#include "game/features/player/PlayerGuideEntryRecord.h"

namespace {

constexpr int COLUMN_GAP = 80;
constexpr int ROW_GAP = 20;

} // namespace

BattleForceGuideWindow::BattleForceGuideWindow()
    : entries_(make<ScrollList>("pbattleValue_scrollContainer", this, false, true, true)) {
    panelId = PanelIds::PBATTLE_VALUE;
    setTitle(ResourceStore::getLang("pbattleValue_title"));
    add(make<SkinBitmap>("battlevalue_di", "pbattleValue_di"));
    add(make<SkinBitmap>("battlevalue_bg", "pbattleValue_zhanliBG"));
    force_ = addText(*this, "pbattleValue_myBattleValueTF");
    // The list was made in the initializer list, before the two pictures were added, and would
    // otherwise lie beneath them.
    entries_->bringToFront();
}

void BattleForceGuideWindow::setBattleForce(int force) {
    force_->fitText(std::to_string(force));
    centre(*force_, 0, width());
}

void BattleForceGuideWindow::refreshAll(const std::vector<PlayerGuideEntryRecord>& entries) {
    if (entries.empty())
        return;
    entries_->removeAll();
    for (size_t i = 0; i < entries.size(); ++i) {
        const Ref<GuideEntryRow> row = make<GuideEntryRow>(entries[i]);
        row->rowCallback = entryCallback;
        // Fills row by row: entry 3 gets column 3 % 2 = 1 and, by integer division, row 3 / 2 = 1.
        row->setPosition(i % 2 * (row->width() + COLUMN_GAP), double(i / 2) * (row->height() + ROW_GAP));
        entries_->add(row);
    }
    entries_->reset();
}
