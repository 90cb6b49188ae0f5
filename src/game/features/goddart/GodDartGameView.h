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
    Callback<void()> throwCallBack; // a tap on the turning wheel
    Callback<void()> goonCallBack;
    Callback<void()> getDartCallBack;
    Callback<void()> closeCallBack;

    void setInfo(const GodDartStateRecord& info); // the wheel comes back to where it began
    void setState(int state);                     // GodDartController::State
    void showResult(int sector);                  // from 1: comes to rest below the dart

    void show() override;
    void leave() override;

private:
    struct Prize {
        Ref<Sprite> label;
        Ref<DigitNumber> number;
        Ref<SkinBitmap> icon;
    };
    // Where the player has tapped last. Without a tap the dart flies there by itself.
    struct Aim {
        Point place{SECTOR_MIDDLE, 0}; // from the middle of the wheel
        int sector = 1;                // in which that lies while the wheel is at rest
        int offset = 0;                // degrees from the middle line of the sector
    };
    static constexpr double SECTOR_MIDDLE = 120; // so far from the wheel's

    void addWheel();
    Ref<Button> addButton(const std::string& name, Callback<void()>& tapped);
    void addInfo();
    void aim(Point place);
    void removeDart();

    const Ref<Sprite> panel_ = make<Sprite>();
    const Ref<Sprite> wheel_ = make<Sprite>(); // its middle lies in its origin
    const Ref<Sprite> hitLayer_ = make<Sprite>();
    const Ref<SkinBitmap> dart_;
    std::vector<Prize> prizes_;
    Ref<Button> startButton_, goonButton_;
    Ref<BaseTextField> times_, cost_, time_;

    Aim aim_;
    Ref<Effect> hit_; // while it plays; the dart follows
    bool isSpinning_ = false;
    Timer spin_;
};
