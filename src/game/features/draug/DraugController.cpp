#include "game/features/draug/DraugController.h"

namespace {

std::string nameOf(const std::string& draugType, int key) {
    return "type" + draugType + "prop" + std::to_string(key);
}

} // namespace

void DraugController::updateRefreshValues(const std::vector<DraugRefreshValueRecord>& values) {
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
    return !refreshValues_.contains(key + "1") && !refreshValuesByProp_.contains(key + "1");
}
