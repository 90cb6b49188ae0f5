#pragma once
#include "core/ui/core/PromptPopup.h"
#include "runtime/base/Callback.h"

#include <vector>

class DropDownList;

// Lets the player choose how long a quick hunt is.
class EudemonQuickHuntPopup : public PromptPopup {
public:
    EudemonQuickHuntPopup();

    void setData(const std::vector<int>& times); // what there is to choose from; equal numbers keep the choice
    Callback<void(int choice)> startCallBack;    // an index of the numbers

private:
    void start();

    const Ref<DropDownList> list_;
    std::vector<int> times_;
};
