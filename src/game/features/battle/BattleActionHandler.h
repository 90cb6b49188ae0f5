#pragma once
#include "game/features/battle/BattleField.h"

// One attack, or one deploy action, from the first step to the pause after it. It ends with its owner: then nobody
// moves any more, and nothing comes late.
class BattleActionHandler : public Object {
public:
    // `defence` is what the attack does to all whom it hits; nothing when it hits nobody.
    BattleActionHandler(const Ref<BattleField>& field, const BattleRoundActionData& action,
                        const BattleRoundActionData* defence, const Callback<void()>& done);

    // False when there is nothing to wait for, because the fighter or the target has fallen.
    bool start();

private:
    void playSkill();
    void playAttack();
    void applyDefence();
    void toStand();
    void end();
    void playSound() const;

    const Ref<BattleField> field_;
    const BattleRoundActionData action_;
    const std::vector<BattleRoundActionData> hits_;
    const Callback<void()> done_;
    const Ref<BattleFighter> source_;
    Point home_;
};
