#pragma once
#include "core/mvc/IView.h"

class FunctionUnlockEffect;

// Tells the player that the server has opened a feature: words light up, and its button flies to its place. The first
// tap there begins the feature's guide; one without a button has its guide at once.
class FunctionOpenPanel : public IView {
public:
    FunctionOpenPanel();
    ~FunctionOpenPanel() override;

    void announce(int rightId); // nothing for most of them; FunctionRightIds

    void show() override {}
    void close() override {}
    void clear() override;

private:
    static void begin(int id);

    const Ref<FunctionUnlockEffect> effect_;
};
