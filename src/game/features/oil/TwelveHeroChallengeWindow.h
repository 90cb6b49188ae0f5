#pragma once
#include "core/ui/core/WindowPanel.h"

class LoadImage;
class OilHeroImageButton;

// The window with the hero whom the player can challenge now. On the left stands the hero whom the player has beaten
// last, on the right the one who comes next.
class TwelveHeroChallengeWindow : public WindowPanel {
public:
    TwelveHeroChallengeWindow();

    void showStep(int step, bool isTop, bool isTooStrong); // the first step is 1

private:
    Ref<LoadImage> addImage(const std::string& styleName);
    void fight();
    void approach();
    void glow(bool on);
    void pulse();

    Ref<LoadImage> previous_, next_, stepText_;
    const Ref<OilHeroImageButton> hero_;
    Ref<Button> startButton_;
    Ref<BaseTextField> comment_;
    bool isTooStrong_ = false;
    int challenges_ = 0; // after a lost battle the same hero is another challenge
};
