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

// The ranking of those who have struck the boss, over the whole screen.
class BossDamageDetailView : public Sprite, public IMouseBlocker {
public:
    static constexpr int MOST = 25; // players in it

    BossDamageDetailView();

    Callback<void()> returnCallBack;

    void setOwnDamage(int damage, int total); // of the boss's whole life
    void setRanking(const std::vector<BossRankRecord>& ranking, int total);

private:
    void addText(const std::string& key);
    int ownRank() const;

    const Ref<Sprite> content_ = make<Sprite>();
    const Ref<BaseTextField> own_;
    Ref<ScrollList> list_;
    std::vector<Ref<BossDamageDetailRow>> rows_;
    std::vector<BossRankRecord> ranking_;
    int damage_ = 0;
};
