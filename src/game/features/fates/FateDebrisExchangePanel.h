#pragma once
#include "core/ui/core/WindowView.h"
#include "game/data/ItemTemplateRecord.h"

class FateDebrisExchangeWindow;

// Debris, which some hunts bring in place of a fate, is exchanged for the fate of one's choice here.
class FateDebrisExchangePanel : public WindowView {
public:
    FateDebrisExchangePanel();
    ~FateDebrisExchangePanel() override;

    void updateDebrisNum(); // how much the player has

private:
    void onShow() override { updateDebrisNum(); }
    void exchange(const ItemTemplateRecord& fate);

    const Ref<FateDebrisExchangeWindow> debrisUI_;
};
