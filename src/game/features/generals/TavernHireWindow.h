#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/generals/HireablePetRecord.h"

#include <vector>

class IconHeadItem;
class ScrollList;
class TabBar;
class TavernHeroItem;

// The generals whom the tavern offers, in two rows: all of them, or only those whom it recommends. Above them stands
// what the chosen one can do, and his price.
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
    void showInfo(const HireablePetRecord* pet); // nullptr empties it
    void onItem(TavernHeroItem& item);

    std::vector<Ref<HireablePetRecord>> pets_;
    const Ref<BaseTextField> prestige_;
    const Ref<BaseTextField> teamCount_;
    const Ref<IconHeadItem> head_;
    const Ref<BaseTextField> name_;
    std::vector<Ref<BaseTextField>> lines_; // of the chosen general; the last one is his price
    const Ref<BaseTextField> nullText_;
    const Ref<ScrollList> list_;
    std::vector<Ref<TavernHeroItem>> items_;
    const Ref<TabBar> tabs_;
};
