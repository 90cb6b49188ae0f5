#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/boss/WorldBossRecords.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class BossDamageRow;

// The three players who have done most damage to the boss, and the damage of this player. A tap opens the whole
// ranking.
class BossDamageBoard : public Sprite, public IMouseBlocker, public IClickable {
public:
    static constexpr size_t BEST = 3;

    BossDamageBoard();

    Callback<void()> detailCallBack;

    void setOwnDamage(int damage, int total); // total: the boss's whole life
    void setRanking(const std::vector<BossRankRecord>& ranking, int total);

    void onClick() override { detailCallBack(); }

private:
    const Ref<BaseTextField> own_;
    const Ref<Sprite> area_ = make<Sprite>();
    std::vector<Ref<BossDamageRow>> rows_;
};
