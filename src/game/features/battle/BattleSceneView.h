#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/features/battle/BattleReportParser.h"

#include <array>

class BattleEudemonEffect;
class BattleFighter;
class BattleSideHead;
class BattleSubstituteHead;
class BattleTopBanner;
class BattleTransitionEffect;
class Button;

// The scene in which battles are fought. Around the field it shows substitutes and eudemons, the buttons that leave or
// skip the battle, and in the end the window that tells the result.
class BattleSceneView : public SceneBackground {
public:
    BattleSceneView();

    Callback<void()> skipHandler; // the player does not want to see the rest

    // Shows all of a report but its fighters, behind a curtain. `raised` is called when the curtain goes up.
    void open(const BattleReportParser& report, const Callback<void()>& raised);
    void addFighter(const Ref<BattleFighter>& fighter); // a fighter who is there already comes to the front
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
        Ref<BattleEudemonEffect> eudemon;
    };
    void reset(); // the scene is as it was before the first battle
    void showSubstitutes(const BattleReportParser& report);
    void quake(int now);
    void onExit();
    void onSkip();
    void showSkipTip();
    bool maySkip() const;

    std::array<Side, 2> sides_; // the attackers are on the left
    const Ref<BattleTopBanner> banner_;
    const Ref<Button> skipButton_;
    Button* exitButton_ = nullptr;
    const Ref<Sprite> resultLayer_ = make<Sprite>();
    const Ref<BattleTransitionEffect> transition_;
    int skipMode_ = 0;
    int quakeBegin_ = 0;
};
