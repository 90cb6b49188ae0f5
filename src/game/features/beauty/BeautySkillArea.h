#pragma once
#include "core/ui/core/StyledSprite.h"
#include "game/features/beauty/BeautyRecords.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/time/Timer.h"

class BaseTextField;
class Button;
class LoadImage;
class ProgressBar;
class SkinBitmap;

// The skill of a beauty: its name and level, and buttons to use it. Some skills bring something at once, and the beauty
// rests afterwards. A garden has to grow and a trip takes its time, and the player fetches later what they bring.
class BeautySkillArea : public StyledSprite {
public:
    BeautySkillArea();

    void update(const BeautySkillLevelRecord& learned);
    void stopCountdown(); // for an area that nobody sees any more

private:
    struct Kind;
    static const Kind& kindOf(int skillType);

    Ref<Button> makeButton(int action, const std::string& skin, const std::string& styleName);
    void showSkill();
    void secondTick();
    int secondsLeft() const;
    void showCountdown();
    void buttonClickHandler(int action);
    Callback<void()> requestFor(int action) const;
    Offer rainFor(int beautyId) const;
    void askWhatHasGrown();
    void showExpTip() const;

    int beautyId_ = 0;
    BeautySkillRecord skill_;
    const Kind* kind_;
    int missingExp_ = 0;
    int lastSecond_ = 0; // the seconds left that the countdown shows
    Timer askAgain_{1'000, 1, {this, &BeautySkillArea::askWhatHasGrown}};

    const Ref<SkinBitmap> picture_;
    const Ref<LoadImage> skillIcon_;
    const Ref<ProgressBar> expBar_;
    const Ref<BaseTextField> level_, skillName_, skillDesc_;
    const Ref<Button> useButton_, spreadButton_, fetchButton_;
};
