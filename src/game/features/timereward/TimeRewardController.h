#pragma once
#include "core/mvc/IController.h"
#include "game/data/ItemInstanceRecord.h"

#include <string>
#include <vector>

class TimeAwardTopButton;

// A reward for time in the game. The server says when it is due; until then a button of the HUD counts down to it.
class TimeRewardController : public IController {
public:
    TimeRewardController();

    std::vector<Ref<ItemInstanceRecord>> awards;
    bool canClaim = false;
    std::string countdownText; // "09:59", as the button of the HUD reads

    static void getAward();

    // ---- What the server says

    // The time is in seconds of the server's clock.
    void setRewardInfo(int dueTime, const std::vector<Ref<ItemInstanceRecord>>& items);
    void onRewardGot();

    void clear() override { onRewardGot(); }

private:
    void frameTick(int clock);
    void setCanClaim(bool can);
    void showButton(const std::string& caption, uint32_t colour);

    const Ref<TimeAwardTopButton> button_;
    bool isShown_ = false; // the button is on the HUD
    int64_t secondsLeft_ = 0;
    int lastStep_ = 0; // when `secondsLeft_` was last counted down, by the clock of the frames
};
