#pragma once
#include "game/config/PanelIds.h"
#include "game/data/PetInfoRecord.h"
#include "game/features/gems/GemInlayData.h"
#include "game/features/role/RolePageBase.h"

#include <vector>

class BagItemCell;
class Bitmap;
class ClickableHeadItem;
class GemSlotCell;
class GemStoneInlayTip;
class GemStoneSocket;
struct Offer;

// The gems in a general's equipment. The player chooses a piece; its sockets take gems from the bag and give them back,
// and locked ones can be opened. Beside them shine the marks of the sets that his gems make.
//
// The page has a general of its own, whoever else the window shows: the hero, until another one is chosen here.
class RoleGemInlayPage : public RolePageBase {
public:
    static constexpr int ID = PanelIds::ROLE_GEM_BOX;

    RoleGemInlayPage();

    void selectPet(const Ref<PetInfoRecord>& pet);
    void updatePet(const PetInfoRecord& pet) override;
    void setItem(int bagId, int slot, ItemInstanceRecord* item, const Long64& ownerId) override;
    bool onDoubleTap(ItemCell& cell) override;
    bool onDrop(ItemCell& target, ItemCell& dragged) override;

    // ---- The server's answers. Those about a piece that is no longer chosen change nothing.

    void onJewelInserted(const Long64& petId, int position, int row, int column, int templateId);
    void onJewelRemoved(const Long64& petId, int position, int row, int column);
    void onJewelSlotOpened(const Long64& petId, int position, int row, int column);
    void updateLayinGrids(); // which sets are complete

private:
    void onShow() override;
    void onClose() override;
    void addCells();
    void addMarks();
    void choosePet();
    void onPieceTapped(ItemCell& cell);
    void onPieceDropped(ItemCell& target, ItemCell& dragged);
    void land();
    ItemInstanceRecord* chosenPiece() const; // there may be none
    void showPiece(const ItemInstanceRecord& item);
    void showGem(int socket, int content);
    void clearGemGrids();
    void onSocketTapped(ItemCell& cell);
    Offer openingOf(const ItemCell& socket, int pieceId); // nothing once it is open, or another piece is chosen
    void onSocketDropped(ItemCell& target, ItemCell& dragged);
    void removeJewel(ItemCell& cell);
    GemSlotCell* socketOf(const Long64& petId, int position, int row, int column) const;
    std::vector<GemInlayData> inlays() const; // by EquipPositions
    void showLayinTip(int color);
    void clearLayinTip();

    const Ref<ClickableHeadItem> head_;
    const Ref<BaseTextField> name_, openStones_;
    const Ref<BaseTextField> titles_[2];   // above the sockets of the sky and of the land
    const Ref<BaseTextField> hint_;        // in their place, as long as no piece is chosen
    std::vector<Ref<BagItemCell>> pieces_; // by EquipPositions
    const Ref<BagItemCell> selectItem_;    // shows the chosen piece, in the middle
    const Ref<Bitmap> flying_;             // the picture of a piece on its way to the middle
    std::vector<Ref<GemSlotCell>> gemStonegrids_;
    std::vector<Ref<GemStoneSocket>> layinGrids_;
    Ref<GemStoneInlayTip> layinTip_; // made when it is first asked for
};
