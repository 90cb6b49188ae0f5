#pragma once
#include "core/ui/core/PromptPopup.h"
#include "runtime/base/Callback.h"

class BaseTextField;

// Asks how often a stage shall be swept: from 1 to 10 times.
class MissionSweepCountDialog : public PromptPopup {
public:
    MissionSweepCountDialog();

    void show() override;                     // begins with 10
    Callback<void(int times)> answerCallBack; // 0 when no number was typed; none when the dialog is closed

private:
    void onTyped();
    void onFocusOut();
    void confirm();

    const Ref<BaseTextField> count_;
};
