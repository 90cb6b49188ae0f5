#include "game/features/draug/DraugController.h"

namespace {

std::string nameOf(const std::string& draugType, int key) {
    return "type" + draugType + "prop" + std::to_string(key);
}

} // namespace

void DraugController::updateRefreshValues(const std::vector<DraugRefreshValueRecord>& values) {
    refreshValues.clear();
    for (const DraugRefreshValueRecord& value : values) {
        refreshValues[nameOf(std::to_string(value.draugType), value.propKey)] = value;
        refreshValuesByProp[std::to_string(value.propKey)] = value;
    }
}

const DraugRefreshValueRecord* DraugController::getRefreshValue(const std::string& draugType, int key) const {
    for (const char* form : {"1", "2"})
        if (const auto found = refreshValues.find(nameOf(draugType, key) + form); found != refreshValues.end())
            return &found->second;
    return nullptr;
}

bool DraugController::isPercentProp(const std::string& key) const {
    return !refreshValues.contains(key + "1") && !refreshValuesByProp.contains(key + "1");
}
