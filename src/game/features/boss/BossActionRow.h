#pragma once
#include "runtime/display/Sprite.h"

#include <string>
#include <vector>

class BaseTextField;
class Button;
class FadeDriftText;

// The buttons below the boss: all that the player can do beside striking him. The row has no gaps, so its buttons move
// when one of them comes or goes.
class BossActionRow : public Sprite {
public:
    BossActionRow();

    Callback<void(int kind)> inspireCallBack; // BossInspireTypes
    Callback<void()> endWaitCallBack;

    void setCooling(bool cooling);
    void setRebirthInfo(int times, int cost); // hides the buttons for which the player has no right, too
    void setHeartenValue(int percent);
    void showHeartenSuccess();
    void showHeartenFail();

private:
    Ref<Button> addAction(const std::string& skin, const std::string& styleName, int kind);
    void showNews(const char* key);
    void layout();

    std::vector<Ref<Button>> buttons_; // from the left
    const Ref<Button> endWait_, experience_, ingot_, rebirth_, deploy_;
    const Ref<BaseTextField> hearten_;
    const Ref<FadeDriftText> news_; // says whether an inspiration has worked
};
