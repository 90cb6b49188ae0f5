#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/divineweapons/ShenbingItems.h"

class BagItemCell;
class DropDownList;

// Raises a divine weapon by a level. The player chooses the weapon in one list and the pieces that it takes in another;
// the last of these are pieces that fit everywhere. The request is in items/ItemMessages.
//
// The weapon and the pieces that the player has chosen stay chosen wherever news put them in their lists. When the
// pieces are used up, none are chosen, so that no others are spent.
class ShenbingUpgradeView : public WindowPanel {
public:
    ShenbingUpgradeView();

    void fill();    // the window opens, with the first weapon
    void refresh(); // weapons or pieces have changed

private:
    struct Pieces {
        int kind = 0; // a template; 0: none are chosen
        int slot = 0;
        int amount = 0;
    };

    static void choose(DropDownList& list, int place); // -1: none
    void listWeapons();
    int placeOf(const Ref<ItemInstanceRecord>& weapon) const; // in the list; -1: nowhere
    Ref<ItemInstanceRecord> weapon() const;                   // the chosen one
    Ref<ItemTemplateRecord> kind() const;                     // of the chosen weapon; nothing until the server tells it
    void onWeaponTapped();
    void showWeapon();
    void listPieces();
    int placeOf(int pieceKind) const; // in the list; -1: nowhere
    void choosePieces();              // chooses the pieces that the player has tapped last, or else the first ones
    Pieces chosenPieces() const;
    void onPiecesTapped();
    void showCost();
    void upgrade();

    std::vector<ShenbingItems::Weapon> weapons_; // as they are listed
    std::vector<Pieces> pieces_;                 // as they are listed
    int wantedPiece_ = 0;                        // the kind of piece that the player has tapped last
    const Ref<BagItemCell> cell_;
    Ref<BaseTextField> props_;
    Ref<BaseTextField> cost_;
    const Ref<DropDownList> pieceList_;
    const Ref<DropDownList> weaponList_;
};
