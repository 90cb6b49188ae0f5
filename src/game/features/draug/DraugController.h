#pragma once
#include "core/mvc/IController.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/features/draug/DraugColorPropsRecord.h"
#include "game/features/draug/DraugRefreshValueRecord.h"

#include <map>

// Knows what refining can make of a draug. The draugs themselves are items, which the ItemBagController keeps: in the
// bag FENGLING those that the player carries, in PET_FENGLING those that live in his generals' weapons.
class DraugController : public IController {
public:
    void updateRefreshValues(const std::vector<DraugRefreshValueRecord>& values);
    // The range of a property in plain numbers, or else in percent. None when the server has sent neither.
    const DraugRefreshValueRecord* getRefreshValue(const std::string& draugType, int key) const;
    // Whether a property counts hundredths of a percent. The key may stand alone, or as "type2prop4001" for one type.
    bool isPercentProp(const std::string& key) const;

    void showBatchResults(int bagId, int index, const std::vector<Ref<DraugColorPropsRecord>>& results);

private:
    // The ranges are the same for every player.
    std::map<std::string, DraugRefreshValueRecord> refreshValues_;       // by type and key, as "type2prop40011"
    std::map<std::string, DraugRefreshValueRecord> refreshValuesByProp_; // by key alone; earlier lists count too
};
