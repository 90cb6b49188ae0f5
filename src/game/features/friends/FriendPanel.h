#pragma once
#include "core/ui/core/WindowView.h"

class FriendListWindow;

// The player's friends, and the other lists of players that FriendController keeps.
class FriendPanel : public WindowView {
public:
    FriendPanel();

    void toggle(); // those who wrote during a battle come first
    void refreshList();

    void clear() override;

private:
    void onShow() override;
    void onClose() override;
    void showList();

    const Ref<FriendListWindow> window_;
    double askedAt_ = -1e9; // when the server was asked who is near
};
