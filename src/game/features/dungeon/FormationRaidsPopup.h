#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/base/Value.h"
#include "runtime/display/Sprite.h"
#include "runtime/time/Timer.h"

#include <vector>

class BaseTextField;
class ScrollTextArea;

// Sweeps the keepers of the dungeon away, one after the other: it asks the server for each, counts the time, and tells
// what they leave behind. It lies over the whole dungeon until the player has read that.
class FormationRaidsPopup : public Sprite, public IMouseBlocker {
public:
    static constexpr int RAIDS_INTERVAL = 15;  // seconds for each keeper
    static inline bool isRaidsComplete = true; // no sweep is going on

    FormationRaidsPopup();

    void show(); // opens it and begins the sweep
    void close();
    void addRaidsReward(int experience, int itemTemplateId); // what one keeper has left; an item of 0: none
    void finishRaids();                                      // the server ends the sweep

    Callback<int()> getRaidsTime;           // in seconds
    Callback<Value::List()> getRaidsTarget; // finds the next keeper: his formation, his point, his name
    Callback<void()> sendRequest;           // asks the server to sweep that keeper away
    Callback<void(bool stopped)> switchRaids;

private:
    struct Reward {
        int experience;
        int itemTemplateId;
    };
    void onTick();
    void stopRaids();
    void onMaskClick();
    void cancelRaidsHandler();
    void showTarget();
    void showRewards();

    Timer tick_{200, 0, {this, &FormationRaidsPopup::onTick}}; // more often than the server's seconds change
    int lastTime_ = 0;                                         // the server's second when `onTick` was last called
    int currentTime_ = 0;                                      // seconds since the last keeper was asked for
    int currentSec_ = 0;                                       // seconds until the end of the sweep
    std::vector<Reward> rewards_;

    const Ref<BaseTextField> restTime_;
    const Ref<BaseTextField> raidsFormationInfo_;
    const Ref<ScrollTextArea> rewordProp_;
};
