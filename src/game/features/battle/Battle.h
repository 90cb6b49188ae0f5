#pragma once
#include "game/features/battle/BattleActionHandler.h"
#include "game/features/battle/BattleField.h"

// A battle as it is played: its report, the fighters on the field, and the action that is under way. Each time that a
// battle is played it has an object of its own; what that has begun ends with it.
class Battle : public Object {
public:
    Battle(const Ref<BattleReportParser>& report, BattleSceneView& scene);

    const Ref<BattleReportParser> report;

    void start(const Callback<void()>& ended); // plays one action after the other
    void skip() { isSkipped_ = true; }         // ends after the action that is under way

private:
    void playOn();
    void wait(double seconds);
    bool playNext(); // true when the next action has to wait for this one

    const Ref<BattleField> field_;
    Ref<BattleActionHandler> running_;
    Callback<void()> ended_;
    size_t next_ = 0; // of the report's actions
    bool isSkipped_ = false;
};
