#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/fates/FateSlotItemCell.h"

#include <vector>

class LoadImage;
class ScrollList;

// Shows one general with the seven places for his fates, and the bag with the fates that nobody wears.
class FateSlotEquipWindow : public WindowPanel {
public:
    static constexpr int PET_CELL_COUNT = 7;
    static constexpr int BAG_CELL_COUNT = 12;

    FateSlotEquipWindow();

    // ---- The general

    void loadFigure(const std::string& path);
    void updatePetInfo(const std::string& name, const std::string& fateValue);
    void clearGeneralCells();

    // ---- Cells. A bag is PET_FATESLOT or FATESLOT of BagPackIds.

    void updateCell(int bagId, int slot, ItemInstanceRecord* fate); // without a fate, the cell becomes empty
    void setCapacity(int bagId, int count);                         // how many cells are open
    Ref<FateSlotItemCell> findFreeCell(int bagId) const;            // the first cell that is open and empty

    using Cell = FateSlotItemCell;
    Callback<void(Cell& target, Cell& dragged)> putCallBack;
    Callback<void(Cell&)> clickCallBack; // a tap on a cell of the bag
    Callback<void(Cell&)> doubleClickCallBack;
    Callback<void()> chooseCallBack; // the player wants another general
    Callback<void()> huntCallBack;
    Callback<void()> swallowCallBack;

private:
    using Cells = std::vector<Ref<Cell>>;

    const Cells& cellsOf(int bagId) const;
    Ref<Cell> makeCell(int bagId, int slot, int state);
    void addGeneralArea();
    void addBagArea();
    void addFateValue();
    void placeFigure();
    void offerTargets();

    Cells petItemList_;
    Cells bagItemList_;
    const Ref<LoadImage> figure_;
    const Ref<BaseTextField> petName_;
    const Ref<BaseTextField> fateValue_;
    const Ref<ScrollList> bagList_;
};
