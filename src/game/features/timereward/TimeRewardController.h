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
    std::string countdownText; // "09:59", by the button's last step

    static void getAward();

    // ---- What the server says

    void setRewardInfo(int dueTime, const std::vector<Ref<ItemInstanceRecord>>& items); // in seconds of its clock
    void onRewardGot();

    void clear() override { onRewardGot(); }

private:
    void frameTick(int clock);
    void setCanClaim(bool can);
    void showButton(const std::string& caption, uint32_t colour);

    const Ref<TimeAwardTopButton> button_;
    bool isShown_ = false;
    int64_t secondsLeft_ = 0;
    int lastStep_ = 0; // of the countdown, by the clock of the frames
};
