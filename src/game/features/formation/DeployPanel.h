#pragma once
#include "core/ui/core/WindowView.h"

class DeployFormationWindow;
struct Notification;

// Who stands where in a battle. The player looks through his formations, drags generals into them, and chooses the one
// that he uses.
class DeployPanel : public WindowView {
public:
    DeployPanel();

    // What the ArrayTalentController has heard from the server; an open window shows it.
    void updateArrays();
    void onArrayUsed(); // another formation is in use
    void showLeaderPosition(int index, int position);

private:
    void onShow() override;
    void refreshHeads();
    void onLabel(int index);
    void onUseArray(const Notification& note);
    void onSetLeader(const Notification& note);

    const Ref<DeployFormationWindow> window_;
};
