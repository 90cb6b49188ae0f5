#pragma once
#include "core/ui/core/PromptPopup.h"
#include "runtime/base/Callback.h"

#include <vector>

class DropDownList;

// Lets the player choose how many times he goes on a quick hunt.
class EudemonQuickHuntPopup : public PromptPopup {
public:
    EudemonQuickHuntPopup();

    void setData(const std::vector<int>& times); // what he chooses from; the same again keeps his choice
    Callback<void(int choice)> startCallBack;    // an index of them

private:
    void start();

    const Ref<DropDownList> list_;
    std::vector<int> times_;
};
