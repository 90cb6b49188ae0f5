/*
 * Answers how far a fate has grown from a table of experience by colour, keeps the list of fates
 * that debris buys, and passes news of the hunt on to its view. The exchange list is requested
 * when it is first needed; showDebrisTemplates takes the answer and may open the window. clear()
 * drops the growth table but leaves the exchange list.
 */
#include "game/features/fates/FateSlotController.h"

#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/fates/FateDebrisExchangePanel.h"
#include "game/features/fates/FateHuntMapView.h"
#include "game/features/fates/FateSlotMessages.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/FeatureGate.h"
#include "game/frame/ViewManager.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

namespace {

// Where the kind of fate stands in the list of the exchange. 0 keeps it out.
int placeInExchange(const Ref<ItemTemplateRecord>& kind) {
    return toInt(ItemTemplateRecord::getSpecProByKey(kind, GamePropertyKeys::FATESLOT_DEBRIS_SEQUENCE));
}

} // namespace

// ---- How fates grow

const FateExpGroupRecord* FateSlotController::groupOf(int color) const {
    // The pointer leads into expInfos_, so it must not be kept beyond the next setExpInfos or
    // clear.
    const auto found = std::ranges::find(expInfos_, color, &FateExpGroupRecord::color);
    return found == expInfos_.end() ? nullptr : &*found;
}

int FateSlotController::getLevelByExp(int color, int exp) const {
    const FateExpGroupRecord* group = groupOf(color);
    if (!group)
        return 1;
    // Counts the thresholds reached, which must be in ascending order. With {100, 300}, 99 gives
    // level 1, 100 gives level 2, and 300 finds no further threshold and gives 3, the same as
    // getMaxLevel.
    const auto next = std::ranges::find_if(group->levelExps, [exp](int needed) { return exp < needed; });
    return int(next - group->levelExps.begin()) + 1;
}

int FateSlotController::getMaxLevel(int color) const {
    const FateExpGroupRecord* group = groupOf(color);
    return group ? int(group->levelExps.size()) + 1 : 1;
}

int FateSlotController::getSwallowExp(int color) const {
    const FateExpGroupRecord* group = groupOf(color);
    return group ? group->swallowExp : 0;
}

// ---- What debris is exchanged for

void FateSlotController::showDebrisTemplates(const std::vector<Ref<ItemTemplateRecord>>& templates) {
    debrisTemplates = templates;
    std::erase_if(debrisTemplates, [](const auto& kind) { return placeInExchange(kind) == 0; });
    // Higher places come first, and equal ones keep the order in which they arrived: 5, 9, 0, 5
    // becomes 9, 5, 5 once the 0 has been erased.
    std::ranges::stable_sort(debrisTemplates, std::greater(), placeInExchange);
    // If takeFor says no, the list is just kept for the next openDebrisExchange.
    if (AwaitedWindow<OpcodeTable::CG_FATESLOT_DEBRIS_PANEL>::takeFor(views().fateDebrisExchange))
        views().fateDebrisExchange().show();
}

void FateSlotController::openDebrisExchange() {
    // An empty list counts as not fetched yet. In that case nothing opens now; the window comes
    // with the answer.
    if (!debrisTemplates.empty())
        return views().fateDebrisExchange().show();
    FateSlotMessages::CG_FATESLOT_DEBRIS_PANEL();
}

void FateSlotController::exchangeDebris(int templateId) {
    FateSlotMessages::CG_FATESLOT_DEBRIS_EXCHAGE(templateId);
}

// ---- The hunt

void FateSlotController::setHunters(const std::vector<FateHunterRecord>& hunters, int callPrice, int mostCalls) {
    views().fateHunt.tell(&FateHuntMapView::setHunters, hunters, callPrice, mostCalls);
}

void FateSlotController::setHunterState(int mask) {
    views().fateHunt.tell(&FateHuntMapView::setHunterState, mask);
}

void FateSlotController::showHuntedFates(const std::vector<FateRecord>& fates) {
    views().fateHunt.tell(&FateHuntMapView::showFateGot, fates);
}

// The argument is ignored. False means that the feature is not visible yet and nothing was opened.
bool FateSlotController::openFunction(int) {
    if (!FeatureGate::isVisable(FunctionRightIds::FATE))
        return false;
    views().fateHunt().show();
    return true;
}
