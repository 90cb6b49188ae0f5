#pragma once
#include "core/mvc/IController.h"
#include "game/features/noticeboard/NoticeBoardActivityRecord.h"
#include "game/features/noticeboard/NoticeBoardEntryRecord.h"
#include "runtime/time/Timer.h"

#include <string>
#include <vector>

// Hands what the server says of rewards for logging in and for activities to the notice board.
class ActivityBonusController : public IController {
public:
    // Asks the server for the rewards of the activities. After one request there is no other before the board has been
    // open for half a minute.
    void queryActivityBonus();
    void setRequestTimer(bool isBoardOpen);

    // ---- What the server says

    void onLoginBonusList(const std::vector<Ref<NoticeBoardEntryRecord>>& days);
    void onBoardActivityList(const std::vector<Ref<NoticeBoardActivityRecord>>& rewards);
    void onBoardActivityAdd(const Ref<NoticeBoardActivityRecord>& reward);
    void onBonusStatus(int bonusId, int status, int type);

    void clear() override;

private:
    static constexpr double PAUSE = 30'000; // milliseconds

    bool isRequestActive_ = true;
    Timer pause_{PAUSE, 1, {this, [this] { isRequestActive_ = true; }}};
};
