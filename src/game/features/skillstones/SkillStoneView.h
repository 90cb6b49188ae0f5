#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/data/ItemInstanceRecord.h"

#include <vector>

class ItemCell;
class ItemGrid;
class PagingBar;
class SkillStoneMergeView;
class SkillStonePage;
class SkillStoneQuenchView;
class SkinBitmap;
class TabBar;

// At the left what one can do with skill stones, on a page each; at the right the stones themselves.
class SkillStoneView : public WindowPanel {
public:
    SkillStoneView();

    void open(); // on the page that was seen last
    void closePages();
    void refresh(); // the server has changed some stones
    void applyRights();
    void setJob(int job); // shows only the stones for weapons of generals with this job; 0: all

    SkillStonePage& page() const; // the page that can be seen
    const Ref<SkillStoneMergeView> merging;
    const Ref<SkillStoneQuenchView> quenching;

private:
    enum Tab { EMBED, MERGE, QUENCH };

    void turnTo(int tab);
    void showStones();
    std::vector<Ref<ItemInstanceRecord>> stonesForJob();
    void onStone(ItemCell& cell);

    const std::vector<Ref<SkillStonePage>> pages_; // by Tab
    int job_ = 0;
    int pageOfBag_ = 1;
    const Ref<BaseTextField> title_;
    const Ref<BaseTextField> count_;
    double countEnd_ = 0;
    const Ref<ItemGrid> grid_;
    std::vector<Ref<SkinBitmap>> marks_; // on stacks that can be merged
    const Ref<PagingBar> paging_;
    const Ref<TabBar> tabs_;
};
