#pragma once
#include "game/features/draug/DraugRefreshValueRecord.h"
#include "game/frame/NotBuilt.h"

#include <map>
#include <string>
#include <vector>

class DraugController : public UnbuiltController {
public:
    void updateRefreshValues(const std::vector<DraugRefreshValueRecord>& values);

    // The plain range of a property, else that in percent; nothing when the server has sent none.
    const DraugRefreshValueRecord* getRefreshValue(const std::string& draugType, int key) const;
    // Whether a property counts hundredths of a percent. The key may stand alone, or as "type2prop4001" for one type.
    bool isPercentProp(const std::string& key) const;

private:
    std::map<std::string, DraugRefreshValueRecord> refreshValues_;       // by type and key, as "type2prop40011"
    std::map<std::string, DraugRefreshValueRecord> refreshValuesByProp_; // of any type, also of earlier lists
};
