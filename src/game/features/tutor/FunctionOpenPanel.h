#pragma once
#include "core/mvc/IView.h"

class FunctionUnlockEffect;

// Tells the player that the server has opened a feature: words light up, and the feature's button flies to its place.
// The first tap on that button begins the feature's guide. The guide of a feature without a button begins at once.
class FunctionOpenPanel : public IView {
public:
    FunctionOpenPanel();
    ~FunctionOpenPanel() override;

    void announce(int rightId); // of FunctionRightIds; most of them are opened without a word

    void show() override {}
    void close() override {}
    void clear() override;

private:
    static void begin(int id);

    const Ref<FunctionUnlockEffect> effect_;
};
