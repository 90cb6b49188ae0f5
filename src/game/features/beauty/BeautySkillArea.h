#pragma once
#include "core/ui/core/StyledSprite.h"
#include "game/features/beauty/BeautyRecords.h"
#include "runtime/time/Timer.h"

class BaseTextField;
class Button;
class LoadImage;
class ProgressBar;
class SkinBitmap;

// What a beauty can do, how well, and the buttons for it. Some things are done at once, and she rests afterwards; a
// garden grows and a trip takes its time, and what they bring is fetched later.
class BeautySkillArea : public StyledSprite {
public:
    BeautySkillArea();

    void update(const BeautySkillLevelRecord& learned);
    void stopCountdown(); // nothing moves any more, and nothing is asked for

private:
    struct Kind;
    static const Kind& kindOf(int skillType);

    Ref<Button> makeButton(int action, const std::string& skin, const std::string& styleName);
    void showSkill();
    void secondTick();
    int secondsLeft() const;
    void showCountdown();
    void buttonClickHandler(int action);
    void askWhatHasGrown();
    void showExpTip() const;

    int beautyId_ = 0;
    BeautySkillRecord skill_;
    const Kind* kind_;
    int missingExp_ = 0;
    int lastSecond_ = 0; // that the countdown has shown
    Timer askAgain_{1'000, 1, {this, &BeautySkillArea::askWhatHasGrown}};

    const Ref<SkinBitmap> picture_;
    const Ref<LoadImage> skillIcon_;
    const Ref<ProgressBar> expBar_;
    const Ref<BaseTextField> level_, skillName_, skillDesc_;
    const Ref<Button> useButton_, spreadButton_, fetchButton_;
};
