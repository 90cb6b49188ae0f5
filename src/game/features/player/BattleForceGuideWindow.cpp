#include "game/features/player/BattleForceGuideWindow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/PanelIds.h"
#include "game/features/player/PlayerGuideEntryRecord.h"

namespace {

constexpr int COLUMN_GAP = 80;
constexpr int ROW_GAP = 20;

} // namespace

BattleForceGuideWindow::BattleForceGuideWindow()
    : force_(BaseTextField::styled("pbattleValue_myBattleValueTF")),
      entries_(make<ScrollList>("pbattleValue_scrollContainer", this, false, true, true)) {
    panelId = PanelIds::PBATTLE_VALUE;
    setTitle(ResourceStore::getLang("pbattleValue_title"));
    add(make<SkinBitmap>("battlevalue_di", "pbattleValue_di"));
    add(make<SkinBitmap>("battlevalue_bg", "pbattleValue_zhanliBG"));
    add(force_);
    entries_->bringToFront();
}

void BattleForceGuideWindow::setBattleForce(int force) {
    force_->fitText(std::to_string(force));
    force_->setX((width() - force_->width()) / 2);
}

void BattleForceGuideWindow::refreshAll(const std::vector<PlayerGuideEntryRecord>& entries) {
    if (entries.empty())
        return;
    entries_->removeAll();
    for (size_t i = 0; i < entries.size(); ++i) {
        const PlayerGuideEntryRecord& entry = entries[i];
        const Ref<Button> row =
            make<Button>("[" + entry.category + "]: " + entry.desc, "battlevalue_itembg", "battlevalue_itembg");
        row->glowOnPress = true;
        row->clickCallBack = {this, [this, id = entry.funcId] { entryCallback(id); }};
        row->setPosition(i % 2 * (row->width() + COLUMN_GAP), double(i / 2) * (row->height() + ROW_GAP));
        entries_->add(row);
    }
    entries_->reset();
}
