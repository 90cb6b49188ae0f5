#pragma once
#include "game/features/blackhouse/BlackHouseDiceView.h"
#include "game/features/blackhouse/BlackHouseRecords.h"

class BlackHouseBossInfoPanel;

// The player and a ghost throw dice against each other. Whoever has fewer points loses spirits.
class BlackHouseBossDiceView : public BlackHouseDiceView {
public:
    explicit BlackHouseBossDiceView(const Ref<BlackHouseRoleInfoPanel>& role);

    void startBattle(const BlackHouseBossRecord& boss);
    void diceResult(int result, const BlackHouseBattleRoundRecord& round);
    void clear() override;

private:
    void callBack(int step) override;
    void playSelfEffect();
    void playSelfNum();
    void playBossEffect();
    void playBossNum();
    void playNum();
    void updateBaseInfo();
    void playLoss(LoadImage& loser, int loss, double seconds);
    void setTurn(bool isPlayers); // lights up the side that throws
    void placeBodies();

    const Ref<BlackHouseBossInfoPanel> bossInfoArea_;
    const Ref<LoadImage> bossBody_;
    const Ref<DigitNumber> selfNum_, bossNum_, lossNum_;
    BlackHouseBattleRoundRecord round_;
};
