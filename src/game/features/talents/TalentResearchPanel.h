#pragma once
#include "core/ui/core/WindowView.h"

class ResearchTalentWindow;
struct Notification;

// Where the player raises his talents with the experience that his battles bring. The messages are in
// features/formation, FormationArrayMessages.
class TalentResearchPanel : public WindowView {
public:
    TalentResearchPanel();

    void updateList();             // the server has told of talents
    void onCdChange(bool cooling); // a study has begun, or is over

private:
    void onShow() override;
    void onClose() override;
    void showYueli();
    void onShowTalent(const Notification& note);
    void onUpgrade(const Notification& note);

    const Ref<ResearchTalentWindow> window_;
};
