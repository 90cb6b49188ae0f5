#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/generals/HireablePetRecord.h"

#include <vector>

class IconHeadItem;
class ScrollList;
class TabBar;
class TavernHeroItem;

// The tavern's offer in two rows, all of it or whom the tavern recommends; above it, who the chosen general is and what
// he wants.
class TavernHireWindow : public WindowPanel {
public:
    TavernHireWindow();

    void setHireList(const std::vector<Ref<HireablePetRecord>>& pets); // begins with all of them
    void setTeamCount(int count, int max);
    void updatePrestige(int value);

    Callback<void(const HireablePetRecord&)> hireCallBack;

protected:
    void onCloseClick() override;

private:
    void fill();
    void showInfo(const HireablePetRecord* pet); // or nobody
    void onItem(TavernHeroItem& item);

    std::vector<Ref<HireablePetRecord>> pets_;
    const Ref<BaseTextField> prestige_;
    const Ref<BaseTextField> teamCount_;
    const Ref<IconHeadItem> head_;
    const Ref<BaseTextField> name_;
    std::vector<Ref<BaseTextField>> lines_; // what he can do, and his price at last
    const Ref<BaseTextField> nullText_;
    const Ref<ScrollList> list_;
    std::vector<Ref<TavernHeroItem>> items_;
    const Ref<TabBar> tabs_;
};
