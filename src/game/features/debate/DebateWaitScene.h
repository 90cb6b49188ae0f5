#pragma once
#include "core/ui/core/SceneBackground.h"

class BaseTextField;

// The waiting room: the scholars gather before a debate, and a line below says how long it takes until that begins.
class DebateWaitScene : public SceneBackground {
public:
    DebateWaitScene();

    Callback<void()> exitCallBack;
    Callback<void()> rankingCallBack;

    void show() override;
    void setWait(const std::string& text);

private:
    const Ref<BaseTextField> wait_;
};
