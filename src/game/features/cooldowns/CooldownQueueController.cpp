/*
 * Keeps the latest record of each queue and a price by type, and works out from these two what is
 * busy and what the end of a wait costs. A whole list replaces the records and goes to the bar
 * alone. A single record takes the place of the one with the same type and index, then goes to the
 * bar if it is to be seen there, and after that to the view of its feature. The store changes
 * before a view is told, because some views are told without the record.
 */
#include "game/features/cooldowns/CooldownQueueController.h"

#include "core/res/ResourceStore.h"
#include "game/features/arena/ArenaMapView.h"
#include "game/features/boss/WorldBossMapView.h"
#include "game/features/convoy/ConvoyMapView.h"
#include "game/features/cooldowns/CdQueueBar.h"
#include "game/features/cooldowns/CdQueueMessages.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/items/EquipEnhancePanel.h"
#include "game/features/mission/StageInfoPanel.h"
#include "game/features/mission/StageMapPanel.h"
#include "game/features/talents/TalentResearchPanel.h"
#include "game/features/tax/TaxPanel.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

namespace {

auto isQueue(int type, int index) {
    return [type, index](const Ref<CdRecord>& record) { return record->id == type && record->index == index; };
}

} // namespace

void CooldownQueueController::clear() {
    cdList_.clear();
    ybConsume_.clear();
}

// A queue whose end has passed counts as free without a new message, as isFree compares the end
// with the server clock at each call.
bool CooldownQueueController::isCdBusy(int type) const {
    return std::ranges::none_of(cdList_,
                                [type](const Ref<CdRecord>& record) { return record->id == type && record->isFree(); });
}

Ref<CdRecord> CooldownQueueController::getCdRecord(int type, int index) const {
    const auto found = std::ranges::find_if(cdList_, isQueue(type, index));
    return found == cdList_.end() ? nullptr : *found;
}

int CooldownQueueController::getClearPrice(int type) const {
    const auto found = ybConsume_.find(type);
    return found == ybConsume_.end() ? -1 : found->second;
}

// Each minute that has begun is paid in full. With 125 seconds left and a price of 2, 125 / 60 + 1
// makes 3 minutes and so 6 gold; exactly 60 seconds already count as 2 minutes.
int CooldownQueueController::costOfEnd(const CdRecord& wait) const {
    const int price = getClearPrice(wait.id);
    return price < 0 || !wait.isCooling() ? 0 : price * int(wait.secondsLeft() / 60 + 1);
}

Offer CooldownQueueController::endOf(int type, int index, const std::string& neverAskKey,
                                     const std::string& questionKey) const {
    const Ref<CdRecord> wait = getCdRecord(type, index);
    const int cost = wait ? costOfEnd(*wait) : 0;
    // A cost above 0 also proves that the record exists, so its end can be read below without
    // another check.
    if (cost <= 0)
        return Offer::none();
    return {.question = ResourceStore::getLang(questionKey, {cost}),
            .pay = [type, index] { CdQueueMessages::CG_QUICK_CD(type, index); },
            .subject = {type, index, wait->endTime},
            .getsCheaper = true,
            .neverAskKey = neverAskKey};
}

void CooldownQueueController::setCdList(const std::vector<Ref<CdRecord>>& list) {
    cdList_ = list;
    views().mainHud().cdBar().showCdList(list);
}

void CooldownQueueController::updateCdRecord(const Ref<CdRecord>& record) {
    const auto found = std::ranges::find_if(cdList_, isQueue(record->id, record->index));
    // Keeps one record for each pair of type and index, on which getCdRecord relies, since it
    // returns the first match.
    if (found == cdList_.end())
        cdList_.push_back(record);
    else
        *found = record;
    if (record->showInBar)
        views().mainHud().cdBar().updateCd(record);
    tellFeature(record);
}

void CooldownQueueController::tellFeature(const Ref<CdRecord>& record) const {
    // A type without a case here tells no view. Research gets only whether it is cooling, worked
    // out at this moment; the forge and both convoy queues get no values at all.
    switch (record->id) {
    case CdQueueTypes::TYPE_EQUIP:
        return views().upgrade.tell(&EquipEnhancePanel::updateCd);
    case CdQueueTypes::TYPE_TALENT:
        return views().talentResearch.tell(&TalentResearchPanel::onCdChange, record->isCooling());
    case CdQueueTypes::ARENA:
        return views().arena.tell(&ArenaMapView::updateCd, record);
    case CdQueueTypes::BOSS:
        return views().boss.tell(&WorldBossMapView::updateCd, record);
    case CdQueueTypes::RAIDS:
        return views().stageInfo.tell(&StageInfoPanel::updateCd, record);
    case CdQueueTypes::TAX:
        return views().tax.tell(&TaxPanel::onCdChange, record);
    case CdQueueTypes::CONVOY:
        return views().convoy.tell(&ConvoyMapView::updateConvoyCd);
    case CdQueueTypes::CONVOY_ATTAKER:
        return views().convoy.tell(&ConvoyMapView::updateInterceptCd);
    case CdQueueTypes::MISSION_WIPEOUT:
        return views().stageMap.tell(&StageMapPanel::updateWipeoutCd);
    }
}
