#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/friends/FriendController.h"
#include "runtime/time/Timer.h"

class FriendListItem;
class InputBox;
class LoadImage;
class ScrollList;
class TabBar;

// Shows the player himself, and beside him one of his lists of other players, with a tab for each list.
class FriendListWindow : public WindowPanel {
public:
    FriendListWindow();

    void setPlayer(const std::string& head, const std::string& name, int level);
    void setFriendTotal(int count, int limit);
    void selectList(int group); // by the numbers of ChatConfig
    int currentGroup() const;
    void setPlayers(const FriendController::List& players); // the players of the current list
    void clear();

    Callback<void()> tabCallBack; // the player has chosen another list
    Callback<void(const std::string& name)> addCallBack;
    Callback<void()> refreshCallBack; // the player wants to know who is in the same scene now

private:
    void onTab();
    void refresh();

    const Ref<LoadImage> head_;
    const Ref<BaseTextField> name_;
    const Ref<BaseTextField> level_;
    const Ref<BaseTextField> total_;
    const Ref<TabBar> tabs_;
    const Ref<ScrollList> list_;
    const Ref<InputBox> input_;
    const Ref<Button> addBtn_;
    const Ref<Button> refreshBtn_;
    Timer pause_; // until the player can ask that again
    std::vector<Ref<FriendListItem>> items_;
};
