#pragma once
#include "game/features/skillstones/SkillStonePage.h"

class BagItemCell;
class Button;

// Makes a better stone of several equal ones. The player puts a stack here, and the server tells which stone they would
// become.
class SkillStoneMergeView : public SkillStonePage {
public:
    static constexpr int NEEDED = 4; // stones for a better one

    SkillStoneMergeView();

    void takeStone(const Ref<ItemInstanceRecord>& fromTheBag) override;
    void refresh() override;
    void applyRights() override;
    void showPreview(const Ref<ItemInstanceRecord>& result);
    void stackUsedUp();
    void onSold(const ItemInstanceRecord& stone);

private:
    void clear() override;
    void showStack(ItemInstanceRecord* stack);
    void merge();
    void openBatch();

    Ref<ItemInstanceRecord> asked_; // the stack that the player has put here last
    const Ref<BagItemCell> stackCell_;
    const Ref<BagItemCell> resultCell_;
    const Ref<Button> mergeBtn_;
    const Ref<Button> batchBtn_;
};
