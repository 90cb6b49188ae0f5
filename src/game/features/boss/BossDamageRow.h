#pragma once
#include "game/features/boss/WorldBossRecords.h"
#include "runtime/display/Sprite.h"

class BaseTextField;

// A line of a damage board: a player's rank, name and damage.
class BossDamageRow : public Sprite {
public:
    explicit BossDamageRow(const std::string& board); // its layout styles begin with this, as "bossDamage"
    void setData(int rank, const BossRankRecord& player, int total);

    // A part of the boss's life as the boards write it: "33.3%". Whoever has struck has at least "0.01%".
    static std::string share(int damage, int total);

private:
    const Ref<BaseTextField> rank_, name_, damage_, percent_;
};
