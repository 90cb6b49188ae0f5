#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/eudemon/EudemonRecord.h"

#include <array>
#include <vector>

class EudemonLabelValueRow;
class EudemonMeridianCell;
class IconHeadItem;
class SkinBitmap;

// Raises the chosen eudemon: by its jing soul, which is its own level, by its qi soul, which opens the cells of its
// meridian, and by its shen soul, which helps everybody.
class EudemonLevelUpWindow : public WindowPanel {
public:
    EudemonLevelUpWindow();

    const Ref<EudemonRecord>& data() const { return data_; }
    void setData(const Ref<EudemonRecord>& eudemon, bool isBattle); // there may be none
    void applyAllRights();

    // Only with an eudemon in the window.
    Callback<void(int kind)> raiseCallBack; // EudemonConstants::JINGHUN ... TALENT
    Callback<void()> sellCallBack;
    Callback<void(int locked)> refreshCallBack; // a new meridian; so many cells stay

private:
    struct Soul { // one of the three
        Ref<EudemonLabelValueRow> need;
        Ref<Button> levelBtn;
    };

    Ref<BaseTextField> addText(const std::string& style);
    Ref<Button> addButton(const std::string& label, const std::string& style, const std::string& skin,
                          const Callback<void()>& tapped, const Callback<std::string()>& tip);
    void addSoul(int kind);
    void addMeridian();
    void update();
    bool toggleCell(int pos, bool free);
    int lockedCells(int besides = -1) const;

    Ref<EudemonRecord> data_;
    const Ref<IconHeadItem> head_;
    const Ref<SkinBitmap> battleIcon_;
    Ref<BaseTextField> name_, level_, talent_, jingProps_, qiLevel_, shenLevel_, shenProps_;
    std::array<Soul, 3> souls_;
    std::vector<Ref<EudemonMeridianCell>> cells_;
    Ref<Button> refreshBtn_;
};
