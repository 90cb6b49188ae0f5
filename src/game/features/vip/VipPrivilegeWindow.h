#pragma once
#include "core/ui/core/WindowPanel.h"

class PagedScrollBox;
class ProgressBar;
class ScrollList;
class TabBar;

// The player's VIP level, the price of the next one, and the privileges of each level.
class VipPrivilegeWindow : public WindowPanel {
public:
    static constexpr int MAXVIP_LEVEL = 12;

    VipPrivilegeWindow();

    void setVipInfo(int vipExp, int levelUpExp, int vipLevel); // also turns to the privileges of the next level

private:
    void showNewPrivileges();
    void showMyPrivileges();
    void showPrivilegePage(int level);
    Ref<Sprite> pageOf(int level) const;

    int myLevel_ = 0;
    const Ref<BaseTextField> level_;
    const Ref<ProgressBar> bar_;
    const Ref<BaseTextField> condition_;
    const Ref<TabBar> tabs_;

    const Ref<PagedScrollBox> pages_; // of all levels
    const Ref<BaseTextField> heading_;

    const Ref<Sprite> mine_ = make<Sprite>();
    const Ref<BaseTextField> myHeading_;
    const Ref<BaseTextField> myText_;
    const Ref<ScrollList> myList_;
};
