#pragma once
#include "game/features/battle/results/BattleResultWindow.h"

#include <string>

class BaseTextField;
class LoadImage;
class SkinBitmap;

// The outcome of a battle for a formation, with the player's own hero beside it. The cross and a tap on the darkness
// around the panel leave it.
class FormationBattleResultView : public BattleResultWindow {
protected:
    explicit FormationBattleResultView(bool hasWon);

    // Below the word of the outcome and the lines before it. `x` counts from that word.
    void addLine(BaseTextField* line, double x, double gap);

private:
    void showHero(const std::string& pose);
    void onHeroLoaded();

    const Ref<SkinBitmap> bgImg_;
    const Ref<LoadImage> roleImg_;
    const Ref<SkinBitmap> wordImg_;
    const Ref<Sprite> texts_ = make<Sprite>(); // the word and the lines
    double wordWidth_ = 0;                     // once it has come in
    double textsEnd_ = 0;
};
