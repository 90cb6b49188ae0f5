#pragma once
#include "core/mvc/IController.h"
#include "game/features/noticeboard/NoticeBoardActivityRecord.h"
#include "game/features/noticeboard/NoticeBoardEntryRecord.h"
#include "runtime/time/Timer.h"

#include <string>
#include <vector>

// Rewards for logging in and for activities: what the server says of them goes to the notice board, and what the player
// wants there to the server. The server keeps all of them.
class ActivityBonusController : public IController {
public:
    // Asks how the activities stand, unless the board has done so lately: it has to be open for half a minute first.
    void queryActivityBonus();
    void setRequestTimer(bool isBoardOpen);

    // ---- What the server says

    void onLoginBonusList(const std::vector<Ref<NoticeBoardEntryRecord>>& days);
    void onBoardActivityList(const std::vector<Ref<NoticeBoardActivityRecord>>& rewards);
    void onBoardActivityAdd(const Ref<NoticeBoardActivityRecord>& reward);
    void onBonusStatus(int bonusId, int status, int type);

    void clear() override;

private:
    static constexpr double PAUSE = 30'000;

    bool isRequestActive_ = true;
    Timer pause_{PAUSE, 1, {this, [this] { isRequestActive_ = true; }}};
};
