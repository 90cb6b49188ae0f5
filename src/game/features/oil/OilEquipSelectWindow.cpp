/*
 * Builds the window for oiling a piece and passes the player's taps on through three callbacks,
 * without deciding anything itself. The owner fills the piece list with showGroup, then calls
 * showProps for the chosen piece, which rebuilds the rows of values. showNextValues comes after
 * that, because it writes into the rows that showProps left in rows_ and adds none.
 */
#include "game/features/oil/OilEquipSelectWindow.h"

#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/config/PanelIds.h"
#include "game/features/oil/OilAddMonsterEquipList.h"
#include "game/features/oil/OilAddMonsterPropRow.h"

OilEquipSelectWindow::OilEquipSelectWindow() : pieces_(make<OilAddMonsterEquipList>()), icon_(make<LoadImage>()) {
    panelId = PanelIds::ADDMONSTER;
    if (ResourceStore::hasLang("addMonster_title")) // text files from elsewhere have none
        setTitle(ResourceStore::getLang("addMonster_title"));
    // A page is a plain container placed by a style, so its children, such as the piece list, are
    // placed relative to it.
    const auto addPage = [this](const char* place) {
        const Ref<Sprite> page = make<Sprite>();
        page->setPosition(ResourceStore::getStyle(place).place());
        add(page);
        return page;
    };
    const Ref<Sprite> left = addPage("roleinfo_left"), right = addPage("roleinfo_right");
    addFrame(*left, "roleinfo_frame");
    addFrame(*right, "mybag_frame");

    const Ref<LoadImage> background = make<LoadImage>();
    background->setStyleName("addMonster_bgImg");
    background->load(ResourcePaths::getTwelveHero("addmonsterbg"));
    add(background);
    add(make<SkinBitmap>("research_icon_bg", "addMonster_equipBg"));
    icon_->setStyleName("addMonster_equipNet");
    add(icon_);
    const Ref<SkinBitmap> border = make<SkinBitmap>("component_grid_border88");
    border->setPosition(icon_->position());
    add(border);
    const Ref<BaseTextField> cost = addText(*this, "addMonster_costText");
    cost->setTextColor(QualityColors::ORANGE);
    cost->fitText(ResourceStore::getLang("addMonster_costText"));
    // The lambda looks at oilCallBack when the button is tapped, so the owner can set it after the
    // window is built.
    addButton(*this, "addMonster_equipattackBtn", "addMonster_attackBtn", {this, [this] { oilCallBack(); }});

    pieces_->pieceCallBack = {this, [this](const OilEquipSlotData& piece) { pieceCallBack(piece); }};
    right->add(pieces_);
    addButton(*right, "addMonster_equipBtn", "addMonster_equipBtn", {this, [this] { generalsCallBack(); }});
}

OilEquipSelectWindow::~OilEquipSelectWindow() = default;

void OilEquipSelectWindow::showGroup(const std::vector<OilEquipSlotData>& equip) {
    pieces_->setData(equip);
}

void OilEquipSelectWindow::showProps(const OilEquipSlotData& piece, const std::vector<Line>& lines) {
    // rows_ must be empty before the new rows come, as its size gives each one its height: the
    // first stands at 390, the second at 428, the third at 466.
    for (const Ref<OilAddMonsterPropRow>& row : std::exchange(rows_, {}))
        row->removeFromParent();
    pieces_->setChosen(piece);
    icon_->destroy(); // the former picture
    icon_->load(ResourcePaths::getItemIcon(piece.kind->icon));
    for (const Line& line : lines) {
        const auto row = make<OilAddMonsterPropRow>(line.name, line.value);
        row->setPosition(30, 390 + 38.0 * double(rows_.size()));
        add(row);
        rows_.push_back(row);
    }
}

void OilEquipSelectWindow::showNextValues(const std::vector<Line>& lines) {
    // Lines match rows by index, not by name, so both lists need the same order; a surplus on
    // either side is ignored.
    for (size_t i = 0; i < std::min(rows_.size(), lines.size()); ++i)
        rows_[i]->setNextValue(lines[i].value);
}
