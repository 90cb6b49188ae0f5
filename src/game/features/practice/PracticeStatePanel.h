#pragma once
#include "core/mvc/IView.h"
#include "game/features/practice/PracticeFigures.h"

class PracticeProgressOverlay;

// What the practice has brought so far, over the hero.
class PracticeStatePanel : public IView {
public:
    PracticeStatePanel();

    void showStarted(const PracticeFigures& figures);
    void showStopped(int result);
    void toggle(); // begins or ends the practice
    void show() override;
    void close() override;
    void clear() override { close(); }

private:
    const Ref<PracticeProgressOverlay> overlay_;
};
