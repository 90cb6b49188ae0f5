/*
 * Builds the kits window and moves the data of the chosen kit into its right column. A tap on a
 * row ends in showKit, which takes the description, the awards and the state of the claim button
 * from that row's record. The claim itself is left to getAward, which is set from outside, and
 * setAwardBtnState lets the button change without a new choice.
 */
#include "game/features/kits/KitsView.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/datagrid/GridList.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/PanelIds.h"
#include "game/features/kits/KitsAwardCell.h"
#include "game/features/kits/KitsTaskItem.h"

namespace {

constexpr const char* BORDER = "kits_scaleBorder";
constexpr double LEFT = 612, WIDTH = 316; // of the right column
constexpr Point FIRST_AWARD{608, 298};
constexpr double AWARD_GAP = 30;
constexpr uint32_t TEXT_COLOUR = 0xC5BA9C;

} // namespace

KitsView::KitsView()
    : kitsList_(make<GridList>(&GridList::row<KitsTaskItem>, "kitsPanel_sbContent")),
      missionDesc_(make<BaseTextField>()) {
    panelId = PanelIds::KITS;
    addFrame(*this, "kitsPanel_leftArea", BORDER);
    addFrame(*this, "kitsPanel_rightArea", BORDER);
    // The cast holds because setKitsList alone fills this list, and it adds nothing but KitsRecord
    // rows.
    kitsList_->clickItemCallBack = {
        this, [this](GridListItem& row) { showKit(static_cast<const KitsRecord&>(*row.data())); }};
    add(kitsList_);

    addHeading("kitsPanelTitle_missionTitle", 74);
    missionDesc_->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_SMALLL, TEXT_COLOUR));
    missionDesc_->setWidth(WIDTH);
    missionDesc_->setPosition(LEFT, 114);
    add(missionDesc_);
    addHeading("kitsPanel_awardTitle", 252);
    double x = FIRST_AWARD.x;
    for (Ref<KitsAwardCell>& cell : awards_) {
        cell = make<KitsAwardCell>();
        cell->setPosition(x, FIRST_AWARD.y);
        x += cell->height() + AWARD_GAP;
        add(cell);
    }
    // getAward is reached through this at the moment of the tap, so it may be set after the window
    // has been built.
    awardBtn_ = addButton(*this, "kitsPanel_awardBtn", "kitsPanel_awardBtn", {this, [this](Button&) { getAward(); }});
    awardBtn_->setDisabled(true);
}

void KitsView::addHeading(const std::string& key, double y) {
    const Ref<BaseTextField> heading = make<BaseTextField>();
    heading->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_NORMAL, QualityColors::GOLD));
    heading->fitText(ResourceStore::getLang(key));
    heading->setPosition(LEFT, y);
    add(heading);
    const Ref<SkinBitmap> line = make<SkinBitmap>("kits_line");
    line->setWidth(WIDTH);
    line->setPosition(LEFT, y + heading->height());
    add(line);
}

// A choice that is still there after the refill is left alone. Otherwise the last row is selected,
// and only after reorderItems, so that it is the last one in the final order.
void KitsView::setKitsList(const std::vector<Ref<KitsRecord>>& kits) {
    kitsList_->recycleItems();
    for (const Ref<KitsRecord>& kit : kits)
        kitsList_->addItem(kit, false);
    kitsList_->reorderItems();
    if (!kitsList_->hasChoice())
        kitsList_->selectLast();
}

void KitsView::forgetChoice() {
    kitsList_->deselect();
}

void KitsView::showKit(const KitsRecord& kit) {
    missionDesc_->fitHtml("    " + kit.desc);
    showAwards(kit.awards);
    setAwardBtnState(kit.status);
}

// Sets all three cells every time, so that nothing stays from the kit shown before. With two
// awards, cells 0 and 1 get them and cell 2 gets null; awards after the third are not shown.
void KitsView::showAwards(const std::vector<Ref<ItemInstanceRecord>>& awards) {
    for (size_t i = 0; i < awards_.size(); ++i)
        awards_[i]->setData(i < awards.size() ? awards[i].get() : nullptr);
}

void KitsView::setAwardBtnState(int status) {
    awardBtn_->setDisabled(status == KitsStatus::KITSING || status == KitsStatus::GETEDAWARD);
}
