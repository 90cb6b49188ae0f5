#pragma once
#include "core/ui/core/WindowView.h"
#include "game/data/ItemTemplateRecord.h"

class FateDebrisExchangeWindow;

// Opens the window in which the player exchanges star debris, which some hunts bring, for a fate of his choice.
class FateDebrisExchangePanel : public WindowView {
public:
    FateDebrisExchangePanel();
    ~FateDebrisExchangePanel() override;

    void updateDebrisNum(); // the player has another amount; a closed window takes no notice

private:
    void onShow() override { updateDebrisNum(); }
    void exchange(const Ref<ItemTemplateRecord>& fate);

    const Ref<FateDebrisExchangeWindow> debrisUI_;
};
