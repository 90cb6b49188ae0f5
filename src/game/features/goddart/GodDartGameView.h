#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/features/goddart/GodDartStateRecord.h"
#include "runtime/time/Timer.h"

#include <vector>

class BaseTextField;
class Button;
class DigitNumber;
class Effect;
class SkinBitmap;

// The wheel of six prizes, the dart in it, and what a throw costs.
class GodDartGameView : public SceneBackground {
public:
    GodDartGameView();

    Callback<void()> startCallBack;
    Callback<void()> throwCallBack; // the player has tapped the turning wheel
    Callback<void()> goonCallBack;
    Callback<void()> getDartCallBack;
    Callback<void()> closeCallBack;

    void setInfo(const GodDartStateRecord& info); // turns the wheel back to where it began
    void setState(int state);                     // GodDartController::State
    void showResult(int sector);                  // the wheel stops with that sector, from 1, below the dart

    void show() override;
    void leave() override;

private:
    struct PrizeLabel {
        Ref<Sprite> label;
        Ref<DigitNumber> number;
        Ref<SkinBitmap> icon;
    };
    // Where the player has tapped last. When there was no tap, the dart sticks in the middle of the first sector.
    struct Aim {
        Point place{SECTOR_MIDDLE, 0}; // seen from the middle of the wheel
        int sector = 1;                // the sector that lies there while the wheel is at rest
        int offset = 0;                // degrees from the middle line of that sector
    };
    static constexpr double SECTOR_MIDDLE = 120; // px from the middle of the wheel to that of a sector

    void addWheel();
    void addInfo();
    void aim(Point place);
    void removeDart();

    const Ref<Sprite> panel_ = make<Sprite>();
    const Ref<Sprite> wheel_ = make<Sprite>(); // turns about its origin
    const Ref<Sprite> hitLayer_ = make<Sprite>();
    const Ref<SkinBitmap> dart_;
    std::vector<PrizeLabel> prizes_;
    Ref<Button> startButton_, goonButton_;
    Ref<BaseTextField> times_, cost_, time_;

    Aim aim_;
    Ref<Effect> hit_; // plays before the dart appears
    bool isSpinning_ = false;
    Timer spin_;
};
