#pragma once
#include "core/mvc/IController.h"
#include "game/data/ItemInstanceRecord.h"

#include <vector>

// Twelve heroes wait on a ladder, each stronger than the last. What their battles bring makes equipment shine: a piece
// that is oiled is better than before.
class OilBattleController : public IController {
public:
    void onOilBattlePanel(int requiredLevel, const std::vector<int>& steps); // of the ladder, by their numbers
    void onOilEquipPanel(int oilId);                                         // which pieces can be oiled now
    void onOilEquipItem(const Ref<ItemInstanceRecord>& oiled);               // how the chosen one would be
    void onOilEquipSuccess();
};
