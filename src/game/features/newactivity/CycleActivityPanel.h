#pragma once
#include "core/ui/core/WindowView.h"

class NewActivityWindow;
struct NewActivityRecord;

// The activities that come back, one at a time. What an activity is about is asked for when the player looks at it.
class CycleActivityPanel : public WindowView {
public:
    CycleActivityPanel();

    void showActivityInfo(const NewActivityRecord& activity);
    void markClaimed(int entryId);

    void clear() override;

private:
    void onShow() override;

    const Ref<NewActivityWindow> window_;
};
