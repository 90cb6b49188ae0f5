#pragma once
#include "core/ui/core/WindowPanel.h"

class Button;
class Effect;
class SixArtsController;
class SixArtsCultureReels;
class SixArtsPropertyArea;

// The window of the six arts. On the left are the reels with which the player practises, on the right the arts and the
// vessel with his qi. The window shows what the SixArtsController knows.
class SixArtsView : public WindowPanel {
public:
    // The buttons, by their ids.
    enum Action { CULTURE = 1, RECULTURE = 2, REPOSE = 3, PERFUSION = 4 };

    SixArtsView();

    void updateValues(bool turns); // shows the last throw, with reels that turn or at once
    void updateArts();
    void playBurst();              // for the moment when all qi is used up
    void setGasMoving(bool moves); // the qi in its vessel; nothing moves in a closed window
    void updateBuff();
    void refreshAssistPoints();
    void refreshButtons();

    int selectedArt() const; // as the request names the art; 0 when none is chosen
    std::string selectedArtName() const;

    Callback<void(int action)> buttonCallBack;
    Callback<void(int index)> buffCallBack;

private:
    void addVessel(Sprite& area);
    void showResult();
    void updatePerfusion();
    void showRecultureTip();

    const Ref<Sprite> left_ = make<Sprite>(), right_ = make<Sprite>();
    const Ref<SixArtsCultureReels> reels_;
    const Ref<SixArtsPropertyArea> arts_;
    const Ref<Sprite> vessel_ = make<Sprite>(); // masks the qi, which is seen only inside
    Ref<BaseTextField> result_, culture_, assistPoints_, buff_;
    Ref<Button> gasButton_, guardButton_, perfusion_;
    Ref<Effect> gas_;
};
