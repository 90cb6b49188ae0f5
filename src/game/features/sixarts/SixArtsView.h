#pragma once
#include "core/ui/core/WindowPanel.h"

class Button;
class Effect;
class ScrollTextArea;
class SixArtsController;
class SixArtsCultureReels;
class SixArtsPropertyArea;

// The window of the six arts: on the left the reels with which the player practises, on the right what he has got from
// it. It shows what the SixArtsController knows.
class SixArtsView : public WindowPanel {
public:
    // The buttons, by their ids.
    enum Action { CULTURE = 1, RECULTURE = 2, REPOSE = 3, PERFUSION = 4 };

    SixArtsView();

    void updateValues(bool turns); // the last throw; its reels turn, or stand there at once
    void updateArts();
    void playBurst();              // all qi is used up
    void setGasMoving(bool moves); // in its vessel, as long as the window is open
    void updateBuff();
    void refreshAssistPoints();
    void refreshButtons();

    int selectedArt() const; // as the request names it; 0 is none
    std::string selectedArtName() const;

    Callback<void(int action)> buttonCallBack;
    Callback<void(int index)> buffCallBack;

private:
    Ref<BaseTextField> addText(Sprite& area, const std::string& styleName, const std::string& key = "");
    Ref<Button> addButton(Sprite& area, Action action, const Ref<Button>& button, const std::string& styleName);
    void addVessel(Sprite& area);
    void showResult();
    void updatePerfusion();
    void showRecultureTip();

    const Ref<Sprite> left_ = make<Sprite>(), right_ = make<Sprite>();
    const Ref<SixArtsCultureReels> reels_;
    const Ref<SixArtsPropertyArea> arts_;
    const Ref<Sprite> vessel_ = make<Sprite>(); // only what is in it can be seen
    Ref<BaseTextField> result_, culture_, assistPoints_, buff_;
    Ref<Button> gasButton_, guardButton_, perfusion_;
    Ref<Effect> gas_;
};
