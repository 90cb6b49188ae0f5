#pragma once
#include "game/features/battle/BattleFighter.h"
#include "game/features/battle/BattleReportParser.h"

#include <map>

class BattleSceneView;

// The fighters of a battle, by their slots, and what an action does to each of them. BattleActionHandler plays the
// actions.
class BattleField : public Object {
public:
    BattleField(BattleSceneView& scene, const BattleReportParser& report); // puts all fighters on their places
    ~BattleField() override;

    Ref<BattleFighter> getFighter(int slot) const; // nothing when the slot is empty

    // ---- What an action does to a fighter

    void showHpChange(BattleFighter& fighter, const BattleRoundActionData& action);
    // Shows the word or mark for the action, and how the fighter takes it.
    void showResult(BattleFighter& fighter, const BattleRoundActionData& action);
    void playSkillName(const BattleFighter& fighter);
    // Plays an effect above all fighters, turned the way this fighter looks. `done` is called once, also when there is
    // nothing to play.
    void playEffect(const BattleFighter& fighter, const std::string& effect, const Callback<void()>& done = {});

    void resolveDeaths(); // all fighters whose death has been told fall
    void restoreOrder();  // whoever stands lower covers those behind
    void putBefore(BattleFighter& fighter, const BattleFighter& other);

    // Adds to a report's files the effects that its actions show without naming them.
    static void addRes(BattleReportParser& report);

private:
    void enter(const Ref<BattleFighter>& substitute, int slot);

    const Ref<BattleSceneView> scene_;
    std::map<int, Ref<BattleFighter>> fighters_;
};
