#pragma once
#include "core/ui/core/WindowView.h"

class BasePanel;
class TavernHireWindow;
struct HireablePetRecord;

// The generals whom the tavern offers. The window opens by itself when the server sends an offer.
class GeneralRecruitPanel : public WindowView {
public:
    GeneralRecruitPanel();

    void toggle();                  // asks the server for an offer, or closes the window
    void showIn(BasePanel& tavern); // as a part of that window, until the player closes it
    void update();                  // the offer or the player's team has changed

private:
    void onShow() override;
    void onClose() override;
    void showPrestige();
    void hire(const HireablePetRecord& pet);

    const Ref<TavernHireWindow> window_;
};
