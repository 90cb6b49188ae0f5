#include "game/features/oil/OilEquipSelectWindow.h"

#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/PanelIds.h"
#include "game/features/oil/OilAddMonsterEquipCell.h"
#include "game/features/oil/OilAddMonsterPropRow.h"

namespace {

constexpr int COLUMNS = 2;

} // namespace

OilEquipSelectWindow::OilEquipSelectWindow() : icon_(make<LoadImage>()) {
    panelId = PanelIds::ADDMONSTER;
    setTitle(ResourceStore::getLang("addMonster_title"));
    const auto addPage = [this](const char* place) {
        const Ref<Sprite> page = make<Sprite>();
        page->setPosition(ResourceStore::getStyle(place).place());
        add(page);
        return page;
    };
    const Ref<Sprite> left = addPage("roleinfo_left"), right = addPage("roleinfo_right");
    left->add(SkinResources::getRectShape("component_bg_rect", "roleinfo_frame"));
    right->add(SkinResources::getRectShape("component_bg_rect", "mybag_frame"));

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
    const Ref<BaseTextField> cost = BaseTextField::styled("addMonster_costText");
    cost->setTextColor(QualityColors::ORANGE);
    cost->fitText(ResourceStore::getLang("addMonster_costText"));
    add(cost);
    addButton(*this, "addMonster_attackBtn", "addMonster_equipattackBtn", {this, [this] { oilCallBack(); }});

    for (size_t i = 0; i < cells_.size(); ++i) {
        cells_[i] = make<OilAddMonsterEquipCell>();
        cells_[i]->setPosition(80 + 210.0 * double(i % COLUMNS), 60 + 130.0 * double(i / COLUMNS)); // NOLINT
        cells_[i]->clickCallBack = {this, [this](const OilEquipSlotData& piece) { pieceCallBack(piece); }};
        right->add(cells_[i]);
    }
    addButton(*right, "addMonster_equipBtn", "addMonster_equipBtn", {this, [this] { generalsCallBack(); }});
}

OilEquipSelectWindow::~OilEquipSelectWindow() = default;

Ref<Button> OilEquipSelectWindow::addButton(Sprite& page, const std::string& key, const std::string& styleName,
                                            const Callback<void()>& tapped) {
    const Ref<Button> button = make<Button>(ResourceStore::getLang(key));
    button->setStyleName(styleName);
    button->clickCallBack = tapped;
    page.add(button);
    return button;
}

void OilEquipSelectWindow::showGroup(const std::vector<OilEquipSlotData>& equip) {
    for (size_t i = 0; i < cells_.size(); ++i) {
        cells_[i]->setVisible(i < equip.size());
        if (i < equip.size())
            cells_[i]->setData(equip[i]);
    }
}

void OilEquipSelectWindow::showProps(const OilEquipSlotData& piece, const std::vector<Line>& lines) {
    clear();
    icon_->load(ResourcePaths::getItemIcon(piece.kind->icon));
    for (const Ref<OilAddMonsterEquipCell>& cell : cells_)
        cell->setChosen(cell->visible() && cell->data().equipItem == piece.equipItem);
    for (const Line& line : lines) {
        const auto row = make<OilAddMonsterPropRow>(line.name, line.value);
        row->setPosition(30, 390 + 38.0 * double(rows_.size()));
        add(row);
        rows_.push_back(row);
    }
}

void OilEquipSelectWindow::showNextValues(const std::vector<Line>& lines) {
    for (size_t i = 0; i < std::min(rows_.size(), lines.size()); ++i)
        rows_[i]->setNextValue(lines[i].value);
}

void OilEquipSelectWindow::clear() {
    icon_->destroy();
    for (const Ref<OilAddMonsterPropRow>& row : std::exchange(rows_, {}))
        row->removeFromParent();
}
