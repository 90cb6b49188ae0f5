/*
 * Creates its cells once and reuses them for every general, showing as many as there are pieces.
 */
#include "game/features/oil/OilAddMonsterEquipList.h"

#include "game/features/oil/OilAddMonsterEquipCell.h"

namespace {

constexpr int COLUMNS = 2;
constexpr Point FIRST{80, 60};
constexpr Point STEP{210, 130};

} // namespace

OilAddMonsterEquipList::OilAddMonsterEquipList() {
    for (int i = 0; i < int(cells_.size()); ++i) {
        const auto cell = make<OilAddMonsterEquipCell>();
        // Cell 3 is in column 1 of row 1, at 80 + 210 = 290 and 60 + 130 = 190.
        cell->setPosition(FIRST.x + i % COLUMNS * STEP.x, FIRST.y + i / COLUMNS * STEP.y); // NOLINT: whole rows
        // pieceCallBack is looked up at the tap, so it may be set after construction.
        cell->clickCallBack = {this, [this](const OilEquipSlotData& piece) { pieceCallBack(piece); }};
        add(cell);
        cells_[size_t(i)] = cell;
    }
}

// Defined here because the header only declares the cell's type.
OilAddMonsterEquipList::~OilAddMonsterEquipList() = default;

void OilAddMonsterEquipList::setData(const std::vector<OilEquipSlotData>& equip) {
    for (size_t i = 0; i < cells_.size(); ++i) {
        cells_[i]->setVisible(i < equip.size());
        if (i < equip.size())
            cells_[i]->setData(equip[i]);
    }
}

void OilAddMonsterEquipList::setChosen(const OilEquipSlotData& piece) {
    // A hidden cell keeps its old piece, hence the check for visibility.
    for (const Ref<OilAddMonsterEquipCell>& cell : cells_)
        cell->setChosen(cell->visible() && cell->data().equipItem == piece.equipItem);
}
