#pragma once
#include "game/features/battle/BattleFighterData.h"
#include "game/features/scene/CharacterClip.h"
#include "runtime/time/Tween.h"

#include <map>

class Effect;
class FighterBar;

// One fighter on the field: the figure, the name, health and morale above it, and the effects that last. A fighter has
// a record until he falls.
class BattleFighter : public CharacterClip, public ILongPressTip {
public:
    BattleFighter(const Ref<BattleFighterData>& data, int teamSkill); // the skill of the whole side, 1 to 3; 0: none

    BattleFighterData* data() const { return data_; }
    double bodyHeight() const;            // from the feet to the top of the figure
    double away() const { return away_; } // the way that leads away from the enemies: -1 to the left, 1 to the right

    void changeHp(int by);
    void changeMorale(int by);
    void setBuffs(int flags); // all buffs that the fighter has now, see BattleBuffFlags

    // ---- What the fighter does. A step aside leads back to his place.

    void standAt(Point place);
    void runTo(Point place, const Callback<void()>& arrived);
    // Plays an action of the figure once. The blow lands in the second half of the action, always before its end.
    void strike(int action, const Callback<void()>& landed, const Callback<void()>& done);
    void recoil();
    void dodge();
    void fall(); // loses the record, lies there for a moment and disappears

    void showLongPressTip() override;
    void hideLongPressTip() override;
    void destroy() override;

protected:
    void setFrameReady(bool ready) override;

private:
    void playWhile(bool lasts, const std::string& effect);
    void showMorale();
    void stepAside(double by, double seconds);

    Ref<BattleFighterData> data_;
    const double away_;
    Point place_;
    Tween aside_;                              // a step aside and back
    const Ref<Sprite> label_ = make<Sprite>(); // name, title and the bars
    const Ref<FighterBar> hpBar_;
    const Ref<FighterBar> moraleBar_;
    const Ref<Sprite> effects_ = make<Sprite>();
    std::map<std::string, Ref<Effect>> lasting_; // by their ids
};
