#pragma once
#include "core/mvc/IController.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/features/oil/OilEquipIconRecord.h"

#include <vector>

// Twelve heroes wait on a ladder, each stronger than the last. Whoever beats one wins oil, which makes a piece of
// equipment better.
class OilBattleController : public IController {
public:
    // The player needs that level for his next step.
    void onOilBattlePanel(int requiredLevel, const std::vector<OilEquipIconRecord>& steps);
    void onOilEquipPanel(int oilId);                           // the player can oil a piece that takes this oil
    void onOilEquipItem(const Ref<ItemInstanceRecord>& oiled); // the chosen piece, as oil would make it
    void onOilEquipSuccess();
};
