#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/oil/OilEquipSlotData.h"

#include <array>
#include <vector>

class LoadImage;
class OilAddMonsterEquipCell;
class OilAddMonsterPropRow;

// At the right the pieces of one general, at the left the chosen one: what it gives now, and what it would give oiled.
class OilEquipSelectWindow : public WindowPanel {
public:
    struct Line {
        std::string name, value;
    };

    OilEquipSelectWindow();
    ~OilEquipSelectWindow() override;

    Callback<void(const OilEquipSlotData&)> pieceCallBack;
    Callback<void()> oilCallBack;
    Callback<void()> generalsCallBack; // he wants to choose another general

    void showGroup(const std::vector<OilEquipSlotData>& equip); // six at most
    void showProps(const OilEquipSlotData& piece, const std::vector<Line>& lines);
    void showNextValues(const std::vector<Line>& lines); // beside those that are there
    void clear();

private:
    Ref<Button> addButton(Sprite& page, const std::string& key, const std::string& styleName,
                          const Callback<void()>& tapped);

    std::array<Ref<OilAddMonsterEquipCell>, 6> cells_;
    Ref<LoadImage> icon_;
    std::vector<Ref<OilAddMonsterPropRow>> rows_;
};
