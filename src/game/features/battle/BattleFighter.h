#pragma once
#include "game/features/battle/BattleFighterData.h"
#include "game/features/scene/CharacterClip.h"

#include <map>

class Effect;
class FighterBar;

// One fighter on the field: his figure, his name, health and morale above it, and what plays on him for as long as it
// lasts. He has a record until he falls.
class BattleFighter : public CharacterClip, public ILongPressTip {
public:
    BattleFighter(const Ref<BattleFighterData>& data, int teamSkill); // what his whole side can do: 0 (nothing) to 3

    BattleFighterData* data() const { return data_; }
    double bodyHeight() const;            // how high he stands above his feet
    double away() const { return away_; } // from his enemies: -1 to the left, 1 to the right

    void changeHp(int by);
    void changeMorale(int by);
    void setBuffs(int flags); // all that he has now, see BattleBuffFlags

    // ---- What he does. After a step aside he is back at his place.

    void standAt(Point place);
    void runTo(Point place, const Callback<void()>& arrived);
    // Plays an action of his figure once. The blow lands in its second half, and always before the end.
    void strike(int action, const Callback<void()>& landed, const Callback<void()>& done);
    void recoil();
    void dodge();
    void fall(); // he loses his record, lies there for a moment and is gone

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
    const Ref<Sprite> label_ = make<Sprite>(); // his name, the title that he bears, and the bars
    const Ref<FighterBar> hpBar_;
    const Ref<FighterBar> moraleBar_;
    const Ref<Sprite> effects_ = make<Sprite>();
    std::map<std::string, Ref<Effect>> lasting_; // by their ids
};
