#pragma once
#include "core/mvc/IView.h"

class DebateWaitScene;

// The time before a debate. Its first question leads on to the DebateMapView.
class DebateWaitView : public IView {
public:
    DebateWaitView();
    ~DebateWaitView() override;

    void updateWaitTime(int seconds); // opens it too
    void show() override;
    void close() override; // the player does not want to take part any more
    void hide();           // the debate begins

private:
    void countDown();

    const Ref<DebateWaitScene> scene_;
    int secondsLeft_ = 0;
    int lastSecond_ = 0; // of the server's clock, when they were counted
};
