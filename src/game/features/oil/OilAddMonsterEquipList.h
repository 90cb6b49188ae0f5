#pragma once
#include "game/features/oil/OilEquipSlotData.h"
#include "runtime/display/Sprite.h"

#include <array>
#include <vector>

class OilAddMonsterEquipCell;

// The pieces of one general that can be oiled, in two columns. A tap chooses one.
class OilAddMonsterEquipList : public Sprite {
public:
    OilAddMonsterEquipList();
    ~OilAddMonsterEquipList() override;

    void setData(const std::vector<OilEquipSlotData>& equip); // six at most
    void setChosen(const OilEquipSlotData& piece);

    Callback<void(const OilEquipSlotData&)> pieceCallBack;

private:
    std::array<Ref<OilAddMonsterEquipCell>, 6> cells_;
};
