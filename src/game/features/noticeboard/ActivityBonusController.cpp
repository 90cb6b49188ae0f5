/*
 * Limits how often the rewards of activities are asked for and passes the server's answers to the
 * notice board. isRequestActive_ is the permit: a query uses it up, and pause_ gives it back when
 * it runs out.
 */
#include "game/features/noticeboard/ActivityBonusController.h"

#include "game/features/noticeboard/ActivityBonusMessages.h"
#include "game/features/noticeboard/NoticeBoardPanel.h"
#include "game/frame/ViewManager.h"

namespace {

NoticeBoardPanel& board() {
    return views().noticeBoard();
}

} // namespace

void ActivityBonusController::queryActivityBonus() {
    // Reads the permit and takes it away in one step, so a second call before the timer fires
    // sends nothing.
    if (!std::exchange(isRequestActive_, false))
        return;
    ActivityBonusMessages::CG_QUERY_ACTIVITY_BONUS();
    pause_.start();
}

void ActivityBonusController::setRequestTimer(bool isBoardOpen) {
    isBoardOpen ? pause_.start() : pause_.stop();
}

void ActivityBonusController::clear() {
    // The next query may go out at once, without waiting for the rest of the pause.
    isRequestActive_ = true;
    pause_.stop();
}

void ActivityBonusController::onLoginBonusList(const std::vector<Ref<NoticeBoardEntryRecord>>& days) {
    board().setLoginBonusList(days);
}

void ActivityBonusController::onBoardActivityList(const std::vector<Ref<NoticeBoardActivityRecord>>& rewards) {
    // The message has no type, so read leaves it at 0; it is set here because a row hands it on
    // with its claim.
    for (const Ref<NoticeBoardActivityRecord>& reward : rewards)
        reward->type = NoticeBoardTypes::ACTIVITY;
    board().setBoardActivities(rewards);
}

void ActivityBonusController::onBoardActivityAdd(const Ref<NoticeBoardActivityRecord>& reward) {
    reward->type = NoticeBoardTypes::ACTIVITY;
    board().addActivity(reward);
}

void ActivityBonusController::onBonusStatus(int bonusId, int status, int type) {
    board().updateStatus(bonusId, status, type);
}
