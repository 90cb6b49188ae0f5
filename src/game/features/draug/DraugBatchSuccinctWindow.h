#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/features/draug/DraugColorPropsRecord.h"

#include <vector>

class DraugBatchPropLine;
class DraugStoneCell;
class GridList;

// Ten refines at once, of which the player keeps the best outcome, or what the draug has. Until he has decided, the
// window lists them, and no lock can be changed.
class DraugBatchSuccinctWindow : public WindowPanel {
public:
    DraugBatchSuccinctWindow();

    void setInfo(const Ref<ItemInstanceRecord>& draug); // what was listed is gone
    const Ref<ItemInstanceRecord>& draug() const { return draug_; }
    void refreshCost(); // the player's stones have changed
    void showResults(const std::vector<Ref<DraugColorPropsRecord>>& results);
    void hide() override; // asks first when there are outcomes

    Callback<void(int bagId, int index, int siftType)> siftCallBack;
    Callback<void(int bagId, int index, int resultIndex)> saveCallBack;
    Callback<void()> dropCallBack; // none of the outcomes
    Callback<void(int bagId, int index, int line, bool isLocked, int siftType)> lockCallBack;

private:
    void showPages(); // before a batch, or with its outcomes
    void showCost(int locks);
    void onLock(int line, bool isLocked);
    void onSift();
    void onKeep();
    void onReplace();
    void leave();

    const Ref<Sprite> propArea_ = make<Sprite>(); // the draug and its lines
    const Ref<DraugStoneCell> cell_;
    const Ref<BaseTextField> name_;
    std::vector<Ref<DraugBatchPropLine>> lines_;

    const Ref<Sprite> askArea_ = make<Sprite>(); // what there is before a batch
    const Ref<BaseTextField> cost_;

    const Ref<Sprite> resultArea_ = make<Sprite>(); // and after it
    const Ref<GridList> results_;
    const Ref<Button> replace_; // in the row that is chosen

    Ref<ItemInstanceRecord> draug_;
    int locks_ = 0; // with those that the player has just changed
    bool hasResults_ = false;
};
