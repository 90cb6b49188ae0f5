#pragma once
#include "core/ui/core/WindowPanel.h"

class LoadImage;
class OilHeroImageButton;

// The window with the hero whom the player can challenge. The hero that he has beaten last stands on the left, the next
// one on the right.
class TwelveHeroChallengeWindow : public WindowPanel {
public:
    TwelveHeroChallengeWindow();

    void showStep(int step, bool isTop, bool isTooStrong); // the first step is 1

private:
    Ref<LoadImage> addImage(const std::string& styleName);
    void approach();
    void glow(bool on);
    void pulse();

    Ref<LoadImage> previous_, next_, stepText_;
    const Ref<OilHeroImageButton> hero_;
    Ref<Button> startButton_;
    Ref<BaseTextField> comment_;
    bool isTooStrong_ = false;
};
