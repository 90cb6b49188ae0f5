#pragma once
#include "core/config/QualityColors.h"
#include "core/ui/core/WindowPanel.h"
#include "game/data/ItemInstanceRecord.h"

#include <vector>

class CheckBox;
class Effect;
class EquipUpgradeListItem;
class LoadImage;
class ScrollList;
class SkinBitmap;
struct ItemTemplateRecord;

// What a general wears, and beside it the piece that has been chosen: what it gives, what the next level costs, and
// what stands in its way. The first tap on a piece chooses it. From a moment later on, each tap asks for a better one.
class EquipUpgradeWindow : public WindowPanel {
public:
    EquipUpgradeWindow();

    static constexpr int MAXITEM = 6;
    void setEquipList(const std::vector<Ref<ItemInstanceRecord>>& items, const std::string& petName);
    // The same piece after a change. False when it is not the one that is chosen.
    bool replaceItem(const Ref<ItemInstanceRecord>& item);
    void clearSelectArm(); // no piece is chosen any more
    void updateState();    // of the chosen piece: coins, levels or queues have changed, or time has passed

    void playUpgradeEffect();
    void setQuickCdVisible(bool visible);
    bool quickCdSelected() const; // the player would rather pay than wait

    Callback<void()> selectCallBack;
    Callback<void(const Ref<ItemInstanceRecord>&)> upgradeCallBack;

private:
    void selectArmHandle(EquipUpgradeListItem& row);
    void showSelected();
    void updateSelectInfo(const Ref<ItemTemplateRecord>& kind);
    void fitIcon();
    void say(const std::string& text, uint32_t colour = QualityColors::WHITE); // what to do next, or why not
    void onEffectEnd() { effect_ = nullptr; }

    const Ref<Shape> leftBg_, rightBg_;
    const Ref<SkinBitmap> area_; // around the chosen piece
    const Ref<LoadImage> icon_;
    const Ref<BaseTextField> grade_, name_, props_, price_, petName_, error_;
    const Ref<CheckBox> quickCd_;
    const Ref<ScrollList> list_;
    std::vector<Ref<EquipUpgradeListItem>> upgradeItems_;
    Ref<EquipUpgradeListItem> selected_;
    Ref<Effect> effect_; // while it plays
};
