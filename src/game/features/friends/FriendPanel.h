#pragma once
#include "core/ui/core/WindowView.h"

class FriendListWindow;

// Opens the window with the player's friends and the other lists that the FriendController keeps. Its messages are in
// friends/FriendMessages and scene/SceneMessages.
class FriendPanel : public WindowView {
public:
    FriendPanel();

    void toggle(); // opens the talks that wait for the player instead, if there are any
    void refreshList();

private:
    void onShow() override;
    void onClose() override;
    void showList();

    const Ref<FriendListWindow> window_;
    double askedAt_ = -1e9; // when the server was last asked who is in the same scene
};
