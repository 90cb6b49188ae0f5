#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/oil/OilEquipSlotData.h"

#include <vector>

class LoadImage;
class OilAddMonsterEquipList;
class OilAddMonsterPropRow;

// The window for oiling equipment. The pieces of one general are at the right. At the left is the chosen one, with its
// values now and after oiling.
class OilEquipSelectWindow : public WindowPanel {
public:
    struct Line {
        std::string name, value;
    };

    OilEquipSelectWindow();
    ~OilEquipSelectWindow() override;

    Callback<void(const OilEquipSlotData&)> pieceCallBack;
    Callback<void()> oilCallBack;
    Callback<void()> generalsCallBack; // the player wants to choose another general

    void showGroup(const std::vector<OilEquipSlotData>& equip); // six at most
    void showProps(const OilEquipSlotData& piece, const std::vector<Line>& lines);
    void showNextValues(const std::vector<Line>& lines); // beside the present ones

private:
    const Ref<OilAddMonsterEquipList> pieces_;
    Ref<LoadImage> icon_;
    std::vector<Ref<OilAddMonsterPropRow>> rows_;
};
