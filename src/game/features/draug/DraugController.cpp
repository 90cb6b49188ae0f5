/*
 * Keeps the ranges that refining can reach in two maps and passes batch outcomes on to the panel.
 * A stored key ends in an extra digit for its form, 1 or 2, which the lookups append to the plain
 * property key: type "2" and key 4001 are sought as "type2prop40011", then as "type2prop40012".
 */
#include "game/features/draug/DraugController.h"

#include "game/features/draug/DraugInfo.h"
#include "game/features/draug/DraugPanel.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

namespace {

std::string nameOf(const std::string& draugType, int key) {
    return "type" + draugType + "prop" + std::to_string(key);
}

} // namespace

void DraugController::updateRefreshValues(const std::vector<DraugRefreshValueRecord>& values) {
    // Only the map by type is emptied. In the other one a new value replaces the old one of the
    // same key.
    refreshValues_.clear();
    for (const DraugRefreshValueRecord& value : values) {
        refreshValues_[nameOf(std::to_string(value.draugType), value.propKey)] = value;
        refreshValuesByProp_[std::to_string(value.propKey)] = value;
    }
}

const DraugRefreshValueRecord* DraugController::getRefreshValue(const std::string& draugType, int key) const {
    for (const char* form : {"1", "2"})
        if (const auto found = refreshValues_.find(nameOf(draugType, key) + form); found != refreshValues_.end())
            return &found->second;
    return nullptr;
}

bool DraugController::isPercentProp(const std::string& key) const {
    // A property with no stored range at all also counts as percent.
    return !refreshValues_.contains(key + "1") && !refreshValuesByProp_.contains(key + "1");
}

void DraugController::showBatchResults(int bagId, int index, const std::vector<Ref<DraugColorPropsRecord>>& results) {
    const bool isDraugBag = bagId == BagPackIds::FENGLING || bagId == BagPackIds::PET_FENGLING;
    const Ref<ItemInstanceRecord> draug = controllers().item().getItem(bagId, index);
    if (!draug || !isDraugBag)
        return;
    for (const Ref<DraugColorPropsRecord>& result : results)
        result->draugType = DraugInfo::typeOf(draug);
    views().draug.tell(&DraugPanel::showBatchResults, *draug, results);
}
