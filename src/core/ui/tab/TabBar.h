#pragma once
#include "core/ui/core/Button.h"
#include "core/ui/core/StyledSprite.h"

#include <vector>

class TabBar;

class TabButton : public Button {
public:
    TabButton(TabBar& bar, const std::string& up, const std::string& down, const std::string& chosen);

    void setLabelAndTip(const std::string& label, const std::string& tip);
    void setChosen(bool chosen) override; // coloured parts of the label keep their colour
    void setDisabled(bool disabled) override;

    Callback<void()> selectCallBack; // the tab has become the current one

    void doubleClick() override {}
    void showLongPressTip() override; // a tab shows its tip, and no other looks
};

// A row of tabs, or a column, of which one is current. Taps and `selectIndex` call the chosen tab's callback.
//
//   tabs->addItem("bag_all", {this, &BagPanel::showAll});
//   tabs->addItem("bag_arms", {this, &BagPanel::showArms});
//   tabs->selectIndex(0);
class TabBar : public StyledSprite {
public:
    // Endings of interface pictures ("component_tabbar_..."): a tab that lies still, the current one, and one that is
    // touched.
    explicit TabBar(const std::string& up = "up", const std::string& chosen = "down", const std::string& down = "down",
                    bool vertical = false);

    void addItem(const std::string& key, const Callback<void()>& callback, const std::string& tip = "");
    // With a literal text. One that is too long is cut, and its tip shows it whole.
    void addTextItem(const std::string& text, const Callback<void()>& callback, const std::string& tip = "");
    void setItemVisible(int index, bool visible); // the other tabs stay where they are
    void removeItemAt(int index);                 // the first tab stays for good
    void removeAllItems();
    void realignItems();

    void selectIndex(int index); // chooses the first tab where there is none with this index
    void select(TabButton* tab);
    int selectedIndex() const; // -1 when no tab is current
    TabButton* currentTab() const { return current_; }

    bool isVertical;
    int horizontalGap = 2;
    int verticalGap = 10;
    std::vector<Ref<TabButton>> list;

private:
    void addTab(const std::string& label, const Callback<void()>& callback, const std::string& tip);
    void place(size_t index);

    std::string upSkin_;
    std::string downSkin_;
    std::string chosenSkin_;
    Ref<TabButton> current_; // stays known after it has left the bar
    double standardW_ = 0;   // the width of the last tab, without a label that sticks out
};
