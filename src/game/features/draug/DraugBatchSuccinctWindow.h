#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/features/draug/DraugColorPropsRecord.h"
#include "game/widgets/PriceQuestion.h"

#include <vector>

class DraugBatchPropLine;
class DraugStoneCell;
class GridList;
class GridListItem;

// Refines a draug ten times at once. The player then takes the outcome that he likes best, or keeps the draug as it is.
// Until he has decided, the window lists the outcomes, and no lock can be changed.
class DraugBatchSuccinctWindow : public WindowPanel {
public:
    DraugBatchSuccinctWindow();

    void setInfo(const Ref<ItemInstanceRecord>& draug); // drops the outcomes that are listed
    const Ref<ItemInstanceRecord>& draug() const { return draug_; }
    void refreshCost(); // the player's stones have changed
    void showResults(const std::vector<Ref<DraugColorPropsRecord>>& results);
    void hide() override; // asks first when outcomes are listed

    Callback<void(int bagId, int index, int siftType)> siftCallBack;
    Callback<void(int bagId, int index, int resultIndex)> saveCallBack;
    Callback<void()> dropCallBack; // the player takes none of the outcomes
    Callback<void(int bagId, int index, int line, bool isLocked, int siftType)> lockCallBack;

private:
    void showPages(); // the page before a batch, or the one with its outcomes
    void showCost(int locks);
    void onLock(int line, bool isLocked);
    void onSift();
    void onKeep();
    Offer sift() const;
    Ref<GridListItem> makeRow();
    void leave();

    const Ref<Sprite> propArea_ = make<Sprite>(); // the draug and its lines
    const Ref<DraugStoneCell> cell_;
    const Ref<BaseTextField> name_;
    std::vector<Ref<DraugBatchPropLine>> lines_;

    const Ref<Sprite> askArea_ = make<Sprite>(); // the page before a batch
    const Ref<BaseTextField> cost_;

    const Ref<Sprite> resultArea_ = make<Sprite>(); // the page with its outcomes
    const Ref<GridList> results_;

    Ref<ItemInstanceRecord> draug_;
    int locks_ = 0; // counts a lock that the player has just changed before the server has set it
    bool hasResults_ = false;
};
