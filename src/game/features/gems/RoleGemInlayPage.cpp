/*
 * Lets the player choose one piece of a general's equipment and fill, empty or open its sockets.
 * The controller's selectedPetId and selectedPosition are the state that everything here shares:
 * requests are built from them, and answers are compared with them before a socket changes. A tap
 * or drop on a piece sets the position and shows its sockets through showPiece. What the player
 * does to a socket sends a request, and the socket changes only when the answer comes back. The
 * marks depend on all pieces together, so they are worked out anew from the whole set.
 */
#include "game/features/gems/RoleGemInlayPage.h"

#include "core/config/QualityColors.h"
#include "core/log/DebugLogConsole.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/gems/GemSlotCell.h"
#include "game/features/gems/GemStoneController.h"
#include "game/features/gems/GemStoneInlayTip.h"
#include "game/features/gems/GemStoneSocket.h"
#include "game/features/gems/JewelMessages.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/EquipMergeConstants.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/role/RoleInfoPage.h"
#include "game/features/role/RolePanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/IconHeadItem.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/base/Numbers.h"
#include "runtime/time/Tween.h"

#include <algorithm>

namespace {

constexpr Point FIRST_PIECE{22, 36}; // three on the left, three on the right
constexpr int PIECE_COLUMN = 322, PIECE_ROW = 98, PIECES_IN_COLUMN = 3;
constexpr Point CHOSEN_PIECE{180, 216};
constexpr Point FIRST_SOCKET{140, 320};
constexpr int SOCKET_STEP = 90;
constexpr Point FIRST_MARK{330, 350};
constexpr int MARK_GAP_X = 24, MARK_GAP_Y = 18;
constexpr int COLORS = 5;
constexpr Point TIP_PLACE{480, -10};
constexpr double FLIGHT_SECONDS = 1;
constexpr double FLIGHT_ALPHA = 0.2; // in the end

GemStoneController& jewel() {
    return controllers().jewel();
}

ItemBagController& items() {
    return controllers().item();
}

// The slot number given here is also the cell's index in pieces_ or gemStonegrids_, and the pack
// number is what the drop handlers compare.
template <class Cell> Ref<Cell> makeCell(int packId, int slot, Point place) {
    const auto cell = make<Cell>();
    cell->packId = packId;
    cell->slotIndex = slot;
    cell->setPosition(place);
    return cell;
}

// How requests and answers name a socket.
int rowOf(const ItemCell& socket) {
    // Rows count from 1 but columns from 0: socket 3 is row 3 / 2 + 1 = 2 and column 3 % 2 = 1.
    return socket.slotIndex / 2 + 1;
}

int columnOf(const ItemCell& socket) {
    return socket.slotIndex % 2;
}

} // namespace

// The middle cell takes the number after the last piece as its slot, so it shares their pack but
// no index. That number comes from tipList, since pieces_ is still empty while the members are set
// up.
RoleGemInlayPage::RoleGemInlayPage()
    : head_(make<ClickableHeadItem>()), name_(addText(*this, "gemStoneUI_petName")),
      openStones_(addText(*this, "gemStoneUI_openGem")), titles_{make<StyledLabel>("GemStone_title_0",
                                                                                   "gemStoneUI_skyGemTxt"),
                                                                 make<StyledLabel>("GemStone_title_1",
                                                                                   "gemStoneUI_landGemTxt")},
      hint_(addText(*this, "gemStoneUI_choose")),
      selectItem_(makeCell<BagItemCell>(BagPackIds::GEMSTONE_EQUIP, int(RoleInfoPage::tipList().size()), CHOSEN_PIECE)),
      flying_(make<Bitmap>()) {
    if (ResourceStore::hasLang("GemStone_choose")) // not in all packs
        hint_->fitHtml(ResourceStore::getHtmlLang("GemStone_choose"));
    head_->setStyleName("GemStoneRenderer.headItem");
    head_->clickCallBack = {this, &RoleGemInlayPage::choosePet};
    add(head_);
    addCells();
    addMarks();
}

// Pieces are added at once, but sockets are only made and kept: showPiece adds those that the
// chosen piece really has.
void RoleGemInlayPage::addCells() {
    for (int i = 0; i < int(RoleInfoPage::tipList().size()); ++i) {
        // Fills the left column from the top, then the right one. Piece 4 gets 4 / 3 = 1 column
        // and 4 % 3 = 1 row, so it stands at (22 + 322, 36 + 98) = (344, 134).
        const Point place{double(i / PIECES_IN_COLUMN * PIECE_COLUMN), double(i % PIECES_IN_COLUMN * PIECE_ROW)};
        const auto piece = makeCell<BagItemCell>(BagPackIds::GEMSTONE_EQUIP, i, FIRST_PIECE + place);
        piece->setState(ItemTypes::OPEN);
        piece->tip = RoleInfoPage::tipList()[i];
        piece->clickFun = {this, &RoleGemInlayPage::onPieceTapped};
        add(piece);
        pieces_.push_back(piece);
    }
    selectItem_->setState(ItemTypes::OPEN);
    // The middle cell only mirrors one of the pieces, so it takes drops but cannot be dragged away
    // itself.
    selectItem_->dragEnabled = false;
    selectItem_->dropFun = {this, &RoleGemInlayPage::onPieceDropped};
    add(selectItem_);
    for (int i = 0; i < int(GemInlayData::Sockets().size()); ++i) {
        // Two in a row: socket 3 is one step to the right and one down, at (140 + 90, 320 + 90) =
        // (230, 410).
        const Point place{double(i % 2 * SOCKET_STEP), double(i / 2 * SOCKET_STEP)};
        const auto socket = makeCell<GemSlotCell>(BagPackIds::GEMSTONE, i, FIRST_SOCKET + place);
        socket->setTakesDoubleTap(true);
        socket->clickFun = {this, &RoleGemInlayPage::onSocketTapped};
        socket->doubleClickFun = {this, &RoleGemInlayPage::removeJewel};
        socket->dropFun = {this, &RoleGemInlayPage::onSocketDropped};
        gemStonegrids_.push_back(socket);
    }
}

// Two in a row, and the last one in the middle below them.
void RoleGemInlayPage::addMarks() {
    for (int color = 0; color < COLORS; ++color) {
        const auto mark = make<GemStoneSocket>(color);
        const double stepX = mark->width() + MARK_GAP_X, stepY = mark->height() + MARK_GAP_Y;
        // Of the five colours, 3 gets column 1 and row 3 / 2 = 1, while 4, the last, gets column
        // 0.5 and row 2.
        const double column = color == COLORS - 1 ? 0.5 : color % 2;
        mark->setPosition(FIRST_MARK + Point{column * stepX, color / 2 * stepY});
        mark->tipShowCallBack = {this, &RoleGemInlayPage::showLayinTip};
        add(mark);
        layinGrids_.push_back(mark);
    }
}

void RoleGemInlayPage::onShow() {
    const std::vector<Ref<PetInfoRecord>>& pets = controllers().pet().petList;
    if (pets.empty())
        return;
    // Fills in the number of stones, which selectPet leaves alone.
    updatePet(*pets.front());
    selectPet(pets.front());
}

// Ends what could otherwise run on after closing. Through land, a flight that is cut short still
// leaves its piece in the middle cell.
void RoleGemInlayPage::onClose() {
    clearLayinTip();
    land();
    for (const Ref<GemStoneSocket>& mark : layinGrids_)
        mark->stop();
}

// ---- The general

void RoleGemInlayPage::choosePet() {
    role().choosePet(controllers().pet().petList, {this, &RoleGemInlayPage::selectPet});
}

// Shows another general. The position is not reset here, so the same place in the equipment stays
// chosen, if he wears something there. The pieces must be refilled before chosenPiece is asked,
// because it reads the item from their cells.
void RoleGemInlayPage::selectPet(const Ref<PetInfoRecord>& pet) {
    clearLayinTip();
    jewel().selectedPetId = pet->petId;
    head_->setHeadIcon(pet->bodyImg);
    name_->singleLineHtml(Html::plain(StringUtil::getPlayerName(pet->name)) + " " +
                              Html::coloured(std::to_string(pet->level), QualityColors::YELLOW2),
                          ResourceStore::getStyle("gemStoneUI_petName").w);
    // Centred on the head, which works only after the text is set, as the width follows from it.
    name_->setX(head_->x() + (head_->width() - name_->width()) / 2);

    // The items come from the general's equipment bag, though the cells bear the number of another
    // pack. By that number onDrop knows a piece that is only shown here.
    for (const Ref<BagItemCell>& piece : pieces_)
        piece->setData(items().getItem(BagPackIds::PET_EQUIP, piece->slotIndex, pet->petId));
    // Cleared even without a chosen piece, or the sockets of the general before would stay.
    clearGemGrids();
    if (const ItemInstanceRecord* piece = chosenPiece())
        showPiece(*piece);
    // Stops a piece of the previous general that is still flying, and fills the middle for this
    // one.
    land();

    for (const Ref<GemStoneSocket>& mark : layinGrids_)
        mark->setActive(false);
    // When openJewels returns true, the marks stay dark here until something else calls
    // updateLayinGrids.
    if (!jewel().openJewels(pet->petId))
        updateLayinGrids();
}

// The stones that open sockets belong to the player, and change with all that he has.
void RoleGemInlayPage::updatePet(const PetInfoRecord&) {
    const PropertyMap& player = controllers().playerProps().playerPropMap;
    openStones_->fitText(
        ResourceStore::getLang("GemStone_openStone", {player[GamePropertyKeys::JEWEL_SLOT_STONE].toInt()}));
}

// ---- The pieces

void RoleGemInlayPage::setItem(int bagId, int slot, ItemInstanceRecord* item, const Long64& ownerId) {
    // Long64::compare serves as a test for equality. The slot is checked for being negative before
    // the cast, which would turn -1 into a huge number.
    if (bagId != BagPackIds::PET_EQUIP || !Long64::compare(ownerId, jewel().selectedPetId) || slot < 0 ||
        size_t(slot) >= pieces_.size())
        return;
    pieces_[slot]->setData(item);
    if (slot == jewel().selectedPosition) {
        selectItem_->setData(item);
        if (item) // where pieces change places there is none for a moment
            showPiece(*item);
    }
    // Any piece can complete or break a set, so this is needed whichever slot has changed.
    updateLayinGrids();
}

// Its sockets show at once, as what happens there belongs to this piece from now on; it flies to them.
void RoleGemInlayPage::onPieceTapped(ItemCell& cell) {
    // An empty cell cannot be chosen, and the earlier choice stays.
    if (!cell.data())
        return;
    jewel().selectedPosition = cell.slotIndex;
    showPiece(*cell.data());
    // The middle stays empty during the flight; land fills it at the end with whatever is chosen
    // by then.
    selectItem_->setData(nullptr);
    flying_->setPicture(cell.iconBitmap().picture());
    // The same bitmap serves for every flight, so its place and alpha are set anew: a finished
    // flight leaves it in the middle at 0.2.
    flying_->setPosition(cell.position());
    flying_->setAlpha(1);
    add(flying_);
    Tween::to(flying_, FLIGHT_SECONDS)
        .x(CHOSEN_PIECE.x)
        .y(CHOSEN_PIECE.y)
        .alpha(FLIGHT_ALPHA)
        .done({this, &RoleGemInlayPage::land});
}

void RoleGemInlayPage::onPieceDropped(ItemCell&, ItemCell& dragged) {
    if (dragged.packId != BagPackIds::GEMSTONE_EQUIP || !dragged.data())
        return;
    // Chooses like a tap, but without a flight, as the player has carried the piece over himself.
    // The slot comes from the dragged cell, not from the middle one.
    jewel().selectedPosition = dragged.slotIndex;
    showPiece(*dragged.data());
    land();
}

// The chosen piece is in the middle, however far it has come.
void RoleGemInlayPage::land() {
    Tween::stopAll(flying_);
    remove(flying_);
    selectItem_->setData(chosenPiece());
}

// A negative position means that nothing is chosen; otherwise it must be an index into pieces_.
// The cell may still be empty, so callers have to expect null either way.
ItemInstanceRecord* RoleGemInlayPage::chosenPiece() const {
    const int position = jewel().selectedPosition;
    return position < 0 ? nullptr : pieces_[position]->data();
}

void RoleGemInlayPage::showPiece(const ItemInstanceRecord& item) {
    clearGemGrids();
    // Must follow clearGemGrids, which puts the hint back.
    remove(hint_);
    const GemInlayData::Sockets contents = GemInlayData::getInlayIds(&item);
    for (int i = 0; i < int(contents.size()); ++i) {
        // Such a socket is not added at all, unlike a locked one, which shows as closed and can be
        // tapped.
        if (contents[i] == GemInlayData::NO_SOCKET)
            continue;
        add(gemStonegrids_[i]);
        // Sockets 0 and 1 stand under the first title, 2 and 3 under the second. A title therefore
        // appears as soon as one socket of its pair exists.
        add(titles_[i / 2]);
        showGem(i, contents[i]);
    }
}

// The content is either the template of a gem or one of the special values for a socket without
// one. Everything but LOCKED shows the socket as open.
void RoleGemInlayPage::showGem(int socket, int content) {
    GemSlotCell& cell = *gemStonegrids_[socket];
    cell.setState(content == GemInlayData::LOCKED ? ItemTypes::CLOSE : ItemTypes::OPEN);
    // The cells are used again for each piece, so a gem left from the one before has to be taken
    // out.
    if (!GemInlayData::isTmplID(content))
        return cell.setData(nullptr);
    // A record made up for display, as the socket's content is known only by its template. Its
    // index is the socket's.
    const auto gem = make<ItemInstanceRecord>();
    gem->templateId = content;
    gem->bagId = BagPackIds::GEMSTONE;
    gem->index = socket;
    cell.setData(gem);
}

// Brings back the look of a page without a chosen piece, hint included. The cells keep their state
// and data, which showGem overwrites when they are next used.
void RoleGemInlayPage::clearGemGrids() {
    for (const Ref<GemSlotCell>& socket : gemStonegrids_)
        remove(socket);
    for (const Ref<BaseTextField>& title : titles_)
        remove(title);
    add(hint_);
}

// ---- The sockets

void RoleGemInlayPage::onSocketTapped(ItemCell& cell) {
    // Only a locked socket of a chosen piece goes further: in any other case the kind stays null,
    // as it does when the template is not found.
    const ItemInstanceRecord* piece = chosenPiece();
    const Ref<ItemTemplateRecord> kind =
        piece && cell.state() == ItemTypes::CLOSE ? items().getItemTemplate(piece->templateId) : nullptr;
    if (!kind)
        return;
    if (kind->color != EquipMergeConstants::EQUIP_PURPLE && kind->color != EquipMergeConstants::EQUIP_ORANGE)
        return AlertDialog::confirm(ResourceStore::getLang("GemStone_infoText"));
    // The offer can be worked out after this tap is over, so the cell is held by a Ref and the
    // template's number is copied instead of the pointer to the piece.
    PriceQuestion::ask(*this, {this, [this, socket = Ref<ItemCell>(&cell), id = piece->templateId] {
                                   return openingOf(*socket, id);
                               }});
}

// Looks everything up again rather than relying on the moment of the tap. If the chosen piece now
// has another template, or the socket has been opened meanwhile, there is nothing left to offer.
Offer RoleGemInlayPage::openingOf(const ItemCell& socket, int pieceId) {
    const ItemInstanceRecord* piece = chosenPiece();
    const Ref<ItemTemplateRecord> kind = items().getItemTemplate(pieceId);
    if (!piece || piece->templateId != pieceId || !kind || socket.state() != ItemTypes::CLOSE)
        return Offer::none();
    // Copied into locals so that the request names the general, piece and socket of the question,
    // even if the selection changes before it is sent.
    const Long64 petId = jewel().selectedPetId;
    const int position = jewel().selectedPosition, row = rowOf(socket), column = columnOf(socket);
    // onSocketTapped lets only purple and orange through, so what is not purple here is orange.
    const bool isPurple = kind->color == EquipMergeConstants::EQUIP_PURPLE;
    return {.question = ResourceStore::getHtmlLang(isPurple ? "openGemgridPurple" : "openGemgridOrange",
                                                   {hexText(QualityColors::YELLOW, 6)}),
            .pay = [=] { JewelMessages::CG_OPEN_JEWEL_SLOT(petId, position, row, column); },
            .subject = {petId.toHexString(), position, row, column},
            .costsMoney = false};
}

void RoleGemInlayPage::onSocketDropped(ItemCell& target, ItemCell& dragged) {
    // The request names the gem by its slot in the bag. The socket stays as it is until
    // onJewelInserted.
    if (dragged.packId == BagPackIds::PRIM)
        JewelMessages::CG_INSERT_JEWEL(jewel().selectedPetId, jewel().selectedPosition, rowOf(target), columnOf(target),
                                       dragged.slotIndex);
}

// Reached by a double tap on a socket and, through onDrop, by dragging its gem to the bag. Empty
// and locked sockets hold no data, so nothing is sent for them.
void RoleGemInlayPage::removeJewel(ItemCell& cell) {
    PopupMenu::hide();
    if (cell.data())
        JewelMessages::CG_REMOVE_JEWEL(jewel().selectedPetId, jewel().selectedPosition, rowOf(cell), columnOf(cell));
}

// Whoever wears or eats something can be seen doing so. A pill is gone then, so the general who stands here eats it.
bool RoleGemInlayPage::onDoubleTap(ItemCell& cell) {
    const bool isPill = cell.itemType() == ItemTypes::DANYAO;
    // The window may show another general, so the one of this page is selected before the page
    // turns. If he is not found, the page turns all the same.
    if (const Ref<PetInfoRecord> pet = isPill ? controllers().pet().getPetById(jewel().selectedPetId) : nullptr)
        role().selectPet(pet);
    if (isPill || cell.itemType() == ItemTypes::EQUIP)
        role().turnTo(PanelIds::ROLE_INFO_BOX);
    return false;
}

bool RoleGemInlayPage::onDrop(ItemCell& target, ItemCell& dragged) {
    const bool isGem = dynamic_cast<GemSlotCell*>(&dragged); // its bag has the number of another one
    // A gem dropped anywhere else sends no request, though the result is true for it as well.
    if (isGem && target.packId == BagPackIds::PRIM)
        removeJewel(dragged);
    return isGem || dragged.packId == BagPackIds::GEMSTONE_EQUIP; // a piece is only shown here
}

// ---- The server's answers

GemSlotCell* RoleGemInlayPage::socketOf(const Long64& petId, int position, int row, int column) const {
    // The player may have moved on to another general or piece before the answer arrives; null
    // tells the callers to leave the sockets alone.
    if (!Long64::compare(petId, jewel().selectedPetId) || position != jewel().selectedPosition)
        return nullptr;
    // Uses the same numbering as the requests: row 2 and column 1 find socket 3. Numbers that
    // match no socket give null.
    const auto socket = std::ranges::find_if(
        gemStonegrids_, [&](const Ref<GemSlotCell>& cell) { return rowOf(*cell) == row && columnOf(*cell) == column; });
    return socket == gemStonegrids_.end() ? nullptr : *socket;
}

void RoleGemInlayPage::onJewelInserted(const Long64& petId, int position, int row, int column, int templateId) {
    if (const GemSlotCell* socket = socketOf(petId, position, row, column))
        showGem(socket->slotIndex, templateId);
}

void RoleGemInlayPage::onJewelRemoved(const Long64& petId, int position, int row, int column) {
    if (const GemSlotCell* socket = socketOf(petId, position, row, column))
        showGem(socket->slotIndex, GemInlayData::EMPTY);
}

void RoleGemInlayPage::onJewelSlotOpened(const Long64& petId, int position, int row, int column) {
    // The state is enough, as a locked socket has no gem to clear. From then on openingOf offers
    // nothing for it.
    if (GemSlotCell* socket = socketOf(petId, position, row, column))
        socket->setState(ItemTypes::OPEN);
}

// ---- The sets

std::vector<GemInlayData> RoleGemInlayPage::inlays() const {
    std::vector<GemInlayData> all;
    // Empty cells get an entry too, so that the index stays the piece's position.
    for (const Ref<BagItemCell>& piece : pieces_)
        all.push_back(GemInlayData::of(piece->data()));
    return all;
}

void RoleGemInlayPage::updateLayinGrids() {
    const std::vector<GemInlayData> all = inlays();
    // One piece that is not open for a colour is enough to keep that colour's mark dark.
    for (const Ref<GemStoneSocket>& mark : layinGrids_)
        mark->setActive(std::ranges::all_of(all, [&](const GemInlayData& piece) { return piece.isOpen(mark->color); }));
}

void RoleGemInlayPage::showLayinTip(int color) {
    const auto kind = jewel().jewelKinds.find(color);
    if (kind == jewel().jewelKinds.end())
        return DebugLogConsole::error(" no layInTmplDict color:", color);
    // Made once and then kept; clearLayinTip only takes it off the page, so it has to be added
    // again each time.
    if (!layinTip_) {
        layinTip_ = make<GemStoneInlayTip>();
        layinTip_->setPosition(TIP_PLACE);
    }
    add(layinTip_);
    layinTip_->showLayinTip(kind->second, inlays());
}

void RoleGemInlayPage::clearLayinTip() {
    // The tip may still be null here, as when the page closes before any mark was asked about.
    DisplayUtil::removeFromParent(layinTip_);
}
