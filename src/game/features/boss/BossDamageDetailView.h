#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/boss/BossDamageRow.h"

class ScrollList;

class BossDamageDetailRow : public BossDamageRow {
public:
    BossDamageDetailRow();
    void setData(int rank, const BossRankRecord& player, int total);

private:
    const Ref<BaseTextField> hearten_;
};

// The ranking of all players who have struck the boss. It covers the whole screen.
class BossDamageDetailView : public Sprite, public IMouseBlocker {
public:
    static constexpr int MOST = 25; // players that are listed

    BossDamageDetailView();

    Callback<void()> returnCallBack;

    void setOwnDamage(int damage, int total); // total: the boss's whole life
    void setRanking(const std::vector<BossRankRecord>& ranking, int total);

private:
    int ownRank() const;

    const Ref<Sprite> content_ = make<Sprite>();
    Ref<BaseTextField> own_;
    Ref<ScrollList> list_;
    std::vector<Ref<BossDamageDetailRow>> rows_;
    std::vector<BossRankRecord> ranking_;
    int damage_ = 0;
};
