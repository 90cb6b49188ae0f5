#pragma once
#include "core/mvc/IView.h"
#include "game/features/practice/PracticeFigures.h"

class PracticeProgressOverlay;

// Shows over the hero what the practice has brought so far.
class PracticeStatePanel : public IView {
public:
    PracticeStatePanel();

    void showStarted(const PracticeFigures& figures);
    void showStopped(int result);
    void toggle(); // begins or ends the practice
    void show() override;
    void close() override;

private:
    const Ref<PracticeProgressOverlay> overlay_;
};
