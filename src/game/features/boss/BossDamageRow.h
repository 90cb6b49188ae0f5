#pragma once
#include "game/features/boss/WorldBossRecords.h"
#include "runtime/display/Sprite.h"

class BaseTextField;

// A line of a board of damage: a player's rank, his name, and what he has done to the boss.
class BossDamageRow : public Sprite {
public:
    explicit BossDamageRow(const std::string& board); // the beginning of its layout styles, as "bossDamage"
    void setData(int rank, const BossRankRecord& player, int total);

    // A part of the boss's life as the boards write it: "33.3%", and never nothing for somebody who has struck.
    static std::string share(int damage, int total);

protected:
    Ref<BaseTextField> addText(const std::string& styleName);

private:
    const Ref<BaseTextField> rank_, name_, damage_, percent_;
};
