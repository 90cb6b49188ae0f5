#pragma once
#include "core/ui/core/WindowView.h"

class NewActivityWindow;
struct NewActivityRecord;

// The activities that come back, one at a time. The server is asked for the details of an activity when the player
// chooses its title.
class CycleActivityPanel : public WindowView {
public:
    CycleActivityPanel();

    void showActivityInfo(const Ref<NewActivityRecord>& activity);
    void markClaimed(int entryId);

private:
    void onShow() override;

    const Ref<NewActivityWindow> window_;
};
