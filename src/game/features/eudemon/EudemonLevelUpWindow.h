#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/eudemon/EudemonRecord.h"

#include <array>
#include <map>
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
    void setData(const Ref<EudemonRecord>& eudemon, bool isBattle); // null empties the window
    void applyAllRights();

    int lockedCells(int besides = -1) const; // cells of the meridian that stay when the others are made anew
    // Whether a late answer shows a lock as it was before the player's last tap on it: the server counts another
    // number.
    bool awaitsLocks() const;

    // Called only while there is an eudemon in the window.
    Callback<void(int kind)> raiseCallBack; // EudemonConstants::JINGHUN ... TALENT
    Callback<void()> sellCallBack;
    Callback<void()> refreshCallBack; // the player wants a new meridian

private:
    struct Soul {
        Ref<EudemonLabelValueRow> need;
        Ref<Button> levelBtn;
    };

    Ref<Button> addAction(const std::string& label, const std::string& style, const Callback<void()>& tapped,
                          const Callback<std::string()>& tip);
    void addSoul(int kind);
    void addMeridian();
    void update();
    bool toggleCell(int pos, bool free);

    struct LockTap {
        bool free;
        double time;
    };

    Ref<EudemonRecord> data_;
    std::map<int, LockTap> lockTaps_; // the last one on each cell
    const Ref<IconHeadItem> head_;
    const Ref<SkinBitmap> battleIcon_;
    Ref<BaseTextField> name_, level_, talent_, jingProps_, qiLevel_, shenLevel_, shenProps_;
    std::array<Soul, 3> souls_; // jing, qi, shen
    std::vector<Ref<EudemonMeridianCell>> cells_;
    Ref<Button> refreshBtn_;
};
