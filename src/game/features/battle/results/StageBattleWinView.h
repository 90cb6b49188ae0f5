#pragma once
#include "game/features/battle/results/BattleResultWindow.h"
#include "game/features/battle/results/CountingText.h"

#include <vector>

class BattleReportParser;
class BattleStarRating;
class Effect;
struct BattleResultData;

// A stage of a mission is won: the word of victory flies in, then stars for how well it was done, above all that it has
// brought. A tap anywhere leaves the battle.
class StageBattleWinView : public BattleResultWindow, public IClickable {
public:
    explicit StageBattleWinView(const BattleReportParser& report);
    void onClick() override { leave(); }

private:
    void addScores(const BattleResultData& result);
    void addBonuses(const BattleResultData& result);
    void addItems(const BattleResultData& result);
    void flyIn();
    void showEmblem();
    void playEmblem();
    void showStars();

    const Ref<Sprite> mainBox_ = make<Sprite>();
    const Ref<Sprite> contentBox_ = make<Sprite>();
    const Ref<BattleStarRating> star_;
    const int resultStarNum_;
    bool hasStars_ = false;
    Ref<Effect> winEffect_;
};
