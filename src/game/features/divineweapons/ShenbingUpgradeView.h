#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/divineweapons/ShenbingItems.h"

class BagItemCell;
class DropDownList;

// Raises a divine weapon by a level. The player chooses it in one list and the pieces that it takes in another one; the
// last of these are pieces that fit everywhere.
class ShenbingUpgradeView : public WindowPanel {
public:
    ShenbingUpgradeView();

    void fill();    // the first weapon is chosen
    void refresh(); // the same place in the list as before

private:
    void fillWeapons(int chosen);
    void showWeapon();
    void fillPieces();
    void showCost();
    void upgrade();

    Ref<ItemInstanceRecord> weapon() const; // the chosen one, and its kind as far as that is known
    Ref<ItemTemplateRecord> kind() const;

    std::vector<ShenbingItems::Weapon> weapons_;
    std::vector<int> pieceSlots_; // as they are offered
    int wantedPiece_ = 0;         // the place in that list that the player has chosen last
    const Ref<BagItemCell> cell_;
    const Ref<BaseTextField> props_;
    const Ref<BaseTextField> cost_;
    const Ref<DropDownList> pieceList_;
    const Ref<DropDownList> weaponList_;
};
