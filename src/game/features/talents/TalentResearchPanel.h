#pragma once
#include "core/ui/core/WindowView.h"

class ResearchTalentWindow;
struct Notification;

// Where the player raises his talents with the experience that his battles bring.
class TalentResearchPanel : public WindowView {
public:
    TalentResearchPanel();

    void updateList(); // the controller has heard of talents; an open window shows them
    void onCdChange(bool cooling);

private:
    void onShow() override;
    void onClose() override;
    void showYueli();
    void onShowTalent(const Notification& note);
    void onUpgrade(const Notification& note);

    const Ref<ResearchTalentWindow> window_;
};
