#pragma once
#include "core/ui/core/PromptPopup.h"
#include "runtime/base/Callback.h"

class BaseTextField;

// Asks up to which level all stones in the bag are to be merged at once. The level stays for the next time.
class SkillStoneBatchMergePopup : public PromptPopup {
public:
    SkillStoneBatchMergePopup();

    Callback<void(int level)> mergeCallBack;

private:
    void confirm();
    void setLevel(int level);

    int level_ = 0;
    const Ref<BaseTextField> tip_;
    const Ref<BaseTextField> info_;
    const Ref<Button> less_;
    const Ref<Button> more_;
};
