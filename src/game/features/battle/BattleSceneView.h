#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/features/battle/BattleReportParser.h"

#include <array>

class BattleFighter;
class BattleSideHead;
class BattleSubstituteHead;
class BattleTransitionEffect;
class Button;
class Effect;

// The field on which battles are fought, with all that stands around it: who waits, who helps, the way out, and in the
// end the window that tells the result.
class BattleSceneView : public SceneBackground {
public:
    BattleSceneView();

    Callback<void()> skipHandler; // the player wants to see the end

    // Everything of a report but its fighters, behind the curtain. `raised` comes when that goes up.
    void open(const BattleReportParser& report, const Callback<void()>& raised);
    void addFighter(const Ref<BattleFighter>& fighter); // or brings him to the front
    void hideSubstitute(const BattleFighterData& fighter);
    void startQuake();
    void setSkipMode(int mode); // BattleConstants::SKIP_NO ...
    void showExitButton();
    void showResult(const BattleReportParser& report);
    void clear() override;

    // Above all fighters, on the map.
    const Ref<Sprite> blowLayer = make<Sprite>();   // what flashes over them
    const Ref<Sprite> numberLayer = make<Sprite>(); // what must be read: numbers, names of skills

private:
    struct Side {
        Ref<BattleSideHead> head;
        Ref<BattleSubstituteHead> substitute;
        Ref<Effect> eudemon;
    };
    void reset(); // as before the first battle
    void showSubstitutes(const BattleReportParser& report);
    void showEudemon(Side& side, const std::string& id);
    void showTitle(const std::string& name);
    void quake(int now);
    void onExit();
    void onSkip();
    void showSkipTip();
    bool maySkip() const;

    std::array<Side, 2> sides_; // the attackers are on the left
    const Ref<LoadImage> title_;
    const Ref<Button> skipButton_;
    Button* exitButton_ = nullptr;
    const Ref<Sprite> resultLayer_ = make<Sprite>();
    const Ref<BattleTransitionEffect> transition_;
    int skipMode_ = 0;
    int quakeBegin_ = 0;
};
