#pragma once
#include "core/ui/core/SceneBackground.h"

class BaseTextField;

// Where the scholars gather before a debate. Below stands how long it still takes.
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
