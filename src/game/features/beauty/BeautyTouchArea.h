#pragma once
#include "core/ui/core/StyledSprite.h"
#include "runtime/base/Callback.h"

#include <string>
#include <vector>

class BaseTextField;
class BeautyTouchRewardLine;
class Button;
struct BeautyRecord;
struct BeautyStateRecord;

// The gifts for a beauty who has come along: how many she has got, and what they bring the player. While the button is
// held, the lines tell what the next gift adds.
class BeautyTouchArea : public StyledSprite {
public:
    BeautyTouchArea();

    Callback<void(int beautyId)> answerCallBack; // the player makes another gift

    void setData(const BeautyStateRecord& state, const BeautyRecord& beauty);
    Button& touchButton() const { return *touchBtn_; }

private:
    void addLine(const std::string& label, const std::string& value, const std::string& increment);
    void showNext();
    void hideNext();

    const Ref<Button> touchBtn_;
    const Ref<BaseTextField> count_;
    std::vector<Ref<BeautyTouchRewardLine>> lines_;
    std::string touchTip_;
};
