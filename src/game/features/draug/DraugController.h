#pragma once
#include "core/mvc/IController.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/features/draug/DraugColorPropsRecord.h"
#include "game/features/draug/DraugRefreshValueRecord.h"

#include <map>

// What refining can make of a draug. The draugs themselves are items, so the ItemBagController has them: bag FENGLING
// those that the player carries, PET_FENGLING those that live in his generals' weapons.
class DraugController : public IController {
public:
    void updateRefreshValues(const std::vector<DraugRefreshValueRecord>& values);
    // The plain range of a property, else that in percent; nothing when the server has sent none.
    const DraugRefreshValueRecord* getRefreshValue(const std::string& draugType, int key) const;
    // Whether a property counts hundredths of a percent. The key may stand alone, or as "type2prop4001" for one type.
    bool isPercentProp(const std::string& key) const;

    void showBatchResults(int bagId, int index, const std::vector<Ref<DraugColorPropsRecord>>& results);

private:
    // They are the same for every player.
    std::map<std::string, DraugRefreshValueRecord> refreshValues_;       // by type and key, as "type2prop40011"
    std::map<std::string, DraugRefreshValueRecord> refreshValuesByProp_; // of any type, also of earlier lists
};
