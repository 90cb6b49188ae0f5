/*
 * Links the server's messages about eudemons with the windows that show them, and sends the
 * player's requests the other way. Most handlers pass their data on unchanged through tell().
 * Where a window opens on an answer, AwaitedWindow, keyed by the opcode of the request, decides in
 * the matching handler whether that answer opens it. The catalogue and the choices for a quick
 * hunt are kept here, because they are used again after their message has been handled.
 */
#include "game/features/eudemon/EudemonController.h"

#include "game/config/OpcodeTable.h"
#include "game/features/eudemon/EudemonMapView.h"
#include "game/features/eudemon/EudemonMessages.h"
#include "game/features/eudemon/EudemonPanel.h"
#include "game/features/eudemon/EudemonShowPanel.h"
#include "game/features/eudemon/EudemonTalentPanel.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/scene/HeroAvatar.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/ItemMergePopup.h"

#include <algorithm>

namespace {

// The first argument is a method of the window, the rest are what it is called with.
template <class News, class... Arguments> void tellHome(News news, const Arguments&... arguments) {
    views().eudemonMap.tell(news, arguments...);
}

template <class News, class... Arguments> void tellHunt(News news, const Arguments&... arguments) {
    views().eudemon.tell(news, arguments...);
}

} // namespace

// Without a hero nothing happens. An empty image is passed on like any other, since it stands for
// no follower.
void EudemonController::updateEudemonFollower(HeroAvatar* hero, const std::string& image) {
    if (hero)
        hero->setFollower(image, FollowerTypes::EUDEMON_TYPE);
}

void EudemonController::openHunt() {
    EudemonMessages::CG_EUDEMON_HUNT_OPEN();
}

void EudemonController::openCatalogue() {
    // A list that is already here opens the window at once. An empty one leads to a request, and
    // the window then waits for templatesReceived().
    if (!eudemonList.empty())
        return views().eudemonShow().showList(eudemonList);
    EudemonMessages::CG_EUDEMON_SUPER_STAR();
}

void EudemonController::quickHunt(int choice) {
    // With times of {10, 30, 60}, choice 1 starts a hunt with 30. A choice outside the list is
    // dropped, which covers each choice made before the server has told the times.
    if (choice >= 0 && size_t(choice) < quickHuntTimes.size())
        quickHunt_->start(quickHuntTimes[size_t(choice)], quickHuntMax_);
}

void EudemonController::mergeTalent(int slot) {
    EudemonMessages::CG_MERGE_TALENT(slot);
}

// The list is taken by value, so sorting it does not disturb the caller's. The lower 32 bits are
// compared as a signed number: an id of 0x100000005 counts as 5 and comes before 7. Eudemons with
// equal lower halves keep the server's order, as the sort is stable.
void EudemonController::eudemonListReceived(const Long64& battleId, std::vector<Ref<EudemonRecord>> eudemons) {
    // The oldest eudemon first: the lower half of the ids counts up.
    std::ranges::stable_sort(
        eudemons, {}, [](const Ref<EudemonRecord>& eudemon) { return static_cast<int32_t>(eudemon->eudemonId.bits); });
    tellHome(&EudemonMapView::eudemonList, battleId, eudemons);
}

void EudemonController::battleEudemonReceived(const Long64& id) {
    tellHome(&EudemonMapView::setBattleEudemon, id);
}

void EudemonController::eudemonRemoved(const Long64& id) {
    tellHome(&EudemonMapView::removeEudemon, id);
}

void EudemonController::eudemonUpdated(const Ref<EudemonRecord>& eudemon) {
    tellHome(&EudemonMapView::updateEudemon, eudemon);
}

void EudemonController::huntInfoReceived(const EudemonHuntRecord& hunt) {
    // The same message serves two cases: it opens the window if the player's request for it is
    // still waiting, and otherwise just brings new data to the hunt.
    if (AwaitedWindow<OpcodeTable::CG_EUDEMON_HUNT_OPEN>::takeWanted())
        views().eudemon().open(hunt);
    else
        tellHunt(&EudemonPanel::setHuntInfo, hunt);
}

void EudemonController::huntLocksReceived(const std::vector<int>& cells) {
    tellHunt(&EudemonPanel::setHuntLocks, cells);
}

void EudemonController::exchangeTemplateReceived(const Ref<EudemonTemplateRecord>& kind) {
    tellHunt(&EudemonPanel::showExchanged, kind);
}

void EudemonController::templatesReceived(const std::vector<Ref<EudemonTemplateRecord>>& kinds) {
    // Stored before the window is considered, so the kinds are kept even if it does not open, and
    // openCatalogue() can then do without a request.
    eudemonList = kinds;
    if (AwaitedWindow<OpcodeTable::CG_EUDEMON_SUPER_STAR>::takeFor(views().eudemonShow))
        views().eudemonShow().showList(kinds);
}

void EudemonController::quickHuntPanelReceived(const std::vector<int>& times, int most) {
    // Both values are stored before the window is told, because refreshQuickHunt gets no
    // arguments, and a choice made from then on has to meet the new times and limit.
    quickHuntTimes = times;
    quickHuntMax_ = most;
    tellHunt(&EudemonPanel::refreshQuickHunt);
}

void EudemonController::quickHuntResult(bool goesOn, int coins, int times) {
    quickHunt_->onResult(goesOn, coins, times);
}

void EudemonController::talentInfoReceived(const EudemonDetailRecord& detail) {
    views().eudemonTalent.tell(&EudemonTalentPanel::showInfo, detail);
}

void EudemonController::mergeTalentInfoReceived(int slot, const EudemonNameRecord& merged) {
    // Asked before the slot is looked up, so the answer is accounted for even if the book is gone.
    // The popup needs both an answer in time and an item in the slot; it gets the confirming
    // request as a function to call.
    const bool isLate = AwaitedWindow<OpcodeTable::CG_MERGE_TALENT>::takeLate();
    // The book may have been sold or moved while the server was asked.
    if (const Ref<ItemInstanceRecord> book = controllers().item().getItem(BagPackIds::PRIM, slot); book && !isLate)
        make<ItemMergePopup>(book, 1, merged.id, "EudemonTalentMerge_infoText",
                             &EudemonMessages::CG_CONFIRM_MERGE_TALENT)
            ->show();
}
