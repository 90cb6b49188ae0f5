/*
 * Remembers which gem the player has chosen and which colours gems have, and passes news from the
 * server to the page for gems while it is on display. Merging and transferring take two steps: the
 * request stores the gem, and the answer opens a popup only if `chosenIn` still finds that gem in
 * its slot. Colours come from the message about a general or from item templates; when either
 * arrives, `updateSets` lets the page count again.
 */
#include "game/features/gems/GemStoneController.h"

#include "game/config/OpcodeTable.h"
#include "game/features/gems/GemMergePopup.h"
#include "game/features/gems/GemTransferPopup.h"
#include "game/features/gems/JewelMessages.h"
#include "game/features/gems/RoleGemInlayPage.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/role/RolePanel.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

namespace {

// Does something with the page while the player sees it. When it opens, it shows by itself what has changed.
template <class Work> void onPage(const Work& work) {
    // The role panel is not created just to hear the news, and the page is fetched only when it is
    // the one on the left.
    RolePanel* role = views().role.ifMade();
    if (role && role->isOpen() && role->leftPageId() == RoleGemInlayPage::ID)
        work(role->page<RoleGemInlayPage>());
}

void updateSets() {
    onPage([](RoleGemInlayPage& page) { page.updateLayinGrids(); });
}

} // namespace

// ---- Colours and sets

bool GemStoneController::openJewels(const Long64& petId) {
    // `insert` reports false for a general who is already in the set, so each is asked for once
    // until `clear`.
    if (!openedPets_.insert(petId).second)
        return false;
    JewelMessages::CG_OPEN_JEWEL(petId);
    return true;
}

std::optional<int> GemStoneController::colorOf(int templateId) {
    // Colours that the server has told come first, then the templates already at hand. Only when
    // both fail is the template requested.
    if (const auto told = gemColors_.find(templateId); told != gemColors_.end())
        return told->second;
    ItemBagController& items = controllers().item();
    if (const auto known = items.itemTmplMap.find(templateId); known != items.itemTmplMap.end())
        return known->second->color;
    // Several sockets can hold the same kind of gem, and the page may ask again before the answer
    // comes; the set keeps this to one request for each template.
    if (awaitedGems_.insert(templateId).second)
        items.getItemTemplate(templateId, {this, &GemStoneController::onTemplate});
    return {};
}

// The template is not stored here, because `colorOf` looks into `itemTmplMap` each time.
void GemStoneController::onTemplate(const Ref<ItemTemplateRecord>&) {
    updateSets();
}

void GemStoneController::setJewelKinds(const std::vector<JewelKindRecord>& kinds) {
    for (const JewelKindRecord& kind : kinds)
        jewelKinds[kind.colorType] = kind;
}

void GemStoneController::setPetJewels(const std::vector<JewelSlotRecord>& jewels) {
    // `emplace` leaves a colour that is already stored as it is, so repeated templates in the list
    // do no harm.
    for (const JewelSlotRecord& jewel : jewels)
        gemColors_.emplace(jewel.tmplId, jewel.colorType);
    updateSets();
}

// ---- Merging and transferring

void GemStoneController::merge(const Ref<ItemInstanceRecord>& gem) {
    // A later choice replaces this one, so an answer about the earlier gem no longer matches in
    // `chosenIn`.
    chosenGem_ = gem;
    JewelMessages::CG_MERGE_JEWEL(gem->index);
}

void GemStoneController::transfer(const Ref<ItemInstanceRecord>& gem) {
    chosenGem_ = gem;
    JewelMessages::CG_TRANSFER_JEWEL(gem->index);
}

// The gem in this slot of the bag, as long as it is the one that the player has chosen last and waits for.
Ref<ItemInstanceRecord> GemStoneController::chosenIn(int bagIndex) {
    // Called before the gem is compared, so it runs for every answer, even when the slot has
    // changed meanwhile.
    const bool isWanted = AwaitedWindow<OpcodeTable::CG_MERGE_JEWEL, OpcodeTable::CG_TRANSFER_JEWEL>::takeWanted();
    const Ref<ItemInstanceRecord> gem = controllers().item().getItem(BagPackIds::PRIM, bagIndex);
    return isWanted && ItemInstanceRecord::isSame(gem, chosenGem_) ? gem : nullptr;
}

void GemStoneController::showMergeJewel(int bagIndex, const JewelNameRecord& jewel) {
    if (const Ref<ItemInstanceRecord> gem = chosenIn(bagIndex))
        make<GemMergePopup>(gem, jewel)->show();
}

void GemStoneController::showTransferJewel(int bagIndex, const std::vector<JewelNameRecord>& jewels) {
    if (const Ref<ItemInstanceRecord> gem = chosenIn(bagIndex))
        make<GemTransferPopup>(gem, jewels)->show();
}

// ---- Sockets

void GemStoneController::jewelInserted(const Long64& petId, int position, int row, int column, int templateId) {
    onPage([&](RoleGemInlayPage& page) { page.onJewelInserted(petId, position, row, column, templateId); });
}

void GemStoneController::jewelRemoved(const Long64& petId, int position, int row, int column) {
    onPage([&](RoleGemInlayPage& page) { page.onJewelRemoved(petId, position, row, column); });
}

void GemStoneController::jewelSlotOpened(const Long64& petId, int position, int row, int column) {
    onPage([&](RoleGemInlayPage& page) { page.onJewelSlotOpened(petId, position, row, column); });
}

// The colours and the two sets of requests must go together. If `openedPets_` or `awaitedGems_`
// kept their entries, the emptied colours would not be asked for again.
void GemStoneController::clear() {
    chosenGem_ = nullptr;
    selectedPetId = {};
    selectedPosition = -1;
    jewelKinds.clear();
    openedPets_.clear();
    gemColors_.clear();
    awaitedGems_.clear();
}
