#pragma once
#include "core/mvc/IView.h"

class DebateWaitScene;

// The waiting room before a debate. The first question leads on to the DebateMapView.
// Its messages: activity/ActivityMessages
class DebateWaitView : public IView {
public:
    DebateWaitView();
    ~DebateWaitView() override;

    void updateWaitTime(int seconds); // opens the waiting room too
    void show() override;
    void close() override; // the player leaves, and takes no part in the debate
    void hide();           // the debate begins

private:
    void countDown();

    const Ref<DebateWaitScene> scene_;
    int secondsLeft_ = 0;
    int lastSecond_ = 0; // when `secondsLeft_` was last counted down, by the server's clock
};
