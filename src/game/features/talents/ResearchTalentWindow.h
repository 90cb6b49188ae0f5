#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/formation/ArrayTalentRecord.h"

class FlickerNumberText;
class IconHeadItem;
class ScrollList;
class TabBar;
class TalentResearchItem;

// The player's talents in two rows, all or of one kind. Above them stands what the chosen one does, and what its next
// level takes.
class ResearchTalentWindow : public WindowPanel {
public:
    ResearchTalentWindow();

    void update(const std::vector<Ref<ArrayTalentRecord>>& talents);
    void setCanUse(bool free); // false while the last study is not over
    void setYueli(int value);
    void showTalentDesc(const std::string& img, const std::string& left, const std::string& right); // rich texts

protected:
    void onCloseClick() override;

private:
    void fill();
    void showChosen();
    void onItem(TalentResearchItem& item);

    std::vector<Ref<ArrayTalentRecord>> talents_;
    bool isFree_ = false;
    int chosen_ = -1; // the id of the talent that was tapped last; it stays chosen on every tab
    const Ref<FlickerNumberText> yueli_;
    const Ref<IconHeadItem> icon_;
    const Ref<BaseTextField> descLeft_;
    const Ref<BaseTextField> descRight_;
    const Ref<BaseTextField> nullText_;
    const Ref<ScrollList> list_;
    std::vector<Ref<TalentResearchItem>> items_;
    const Ref<TabBar> tabs_;
};
