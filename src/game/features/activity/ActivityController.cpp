/*
 * Passes on what the server says about activities, board events and the debate to the views that
 * show it. The list of activities is the one thing kept here, cut down to the known ids;
 * questions, answers and scores go straight to the debate's views. The ranking of gifts takes two
 * steps: openGiftRank asks for it, and showGiftRank opens the window when the answer comes.
 */
#include "game/features/activity/ActivityController.h"

#include "game/config/OpcodeTable.h"
#include "game/features/activity/ActivityListPanel.h"
#include "game/features/activity/ActivityMessages.h"
#include "game/features/debate/DebateMapView.h"
#include "game/features/debate/DebateWaitView.h"
#include "game/features/debate/DebateWencaiRankPanel.h"
#include "game/features/noticeboard/ActivityBonusController.h"
#include "game/features/noticeboard/NoticeBoardPanel.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

void ActivityController::setActivityList(std::vector<Ref<ActivityRecord>> activities) {
    // Drops each activity whose id is not in ACTIVITYLIST: one with id 4 goes, one with id 6
    // stays.
    std::erase_if(activities, [](const Ref<ActivityRecord>& activity) {
        return std::ranges::find(ACTIVITYLIST, activity->id) == ACTIVITYLIST.end();
    });
    // Activities to which the player has no right are kept as well, because
    // ActivityListPanel::applyRight reads this list again when a right is gained.
    activityList = activities;
    views().active().updateList(activities);
}

void ActivityController::setDollList(const std::vector<int>& activityIds) {
    views().active().applyDollList(activityIds);
}

void ActivityController::onBoardEventList(const std::vector<Ref<NoticeBoardActivityRecord>>& events) {
    // The records are shared, so marking them here marks them for every holder; it is done before
    // the board gets them.
    for (const Ref<NoticeBoardActivityRecord>& event : events)
        event->type = NoticeBoardTypes::EVENT;
    views().noticeBoard().setBoardActivities(events);
}

void ActivityController::onBonusStatus(int bonusId, int status) {
    controllers().activityBonus().onBonusStatus(bonusId, status, NoticeBoardTypes::EVENT);
}

void ActivityController::openGiftRank() {
    ActivityMessages::CG_GIFT_RANK();
}

void ActivityController::updateWaitTime(int seconds) {
    views().debate.tell(&DebateMapView::expectDebate);
    views().debateWait().updateWaitTime(seconds);
}

void ActivityController::showQuestion(const DebateQuestionRecord& question) {
    views().debate().showQuestion(question);
}

void ActivityController::showPlayers(const std::vector<Ref<DebatePlayerRecord>>& left,
                                     const std::vector<Ref<DebatePlayerRecord>>& right) {
    views().debate.tell(&DebateMapView::showPlayers, left, right);
}

void ActivityController::debateAnswer(int answer) {
    if (answer != 0)
        views().debate.tell(&DebateMapView::showOwnAnswer, answer);
}

void ActivityController::showCorrectAnswer(int answer) {
    views().debate.tell(&DebateMapView::showCorrectAnswer, answer);
}

void ActivityController::showScore(int correct, int wrong) {
    views().debate().showScore(correct, wrong); // the view keeps it until the next question opens the scene
}

void ActivityController::debateEnd() {
    views().debate().debateEnd(); // a debate may end before its first question
}

void ActivityController::showGiftRank(const std::vector<GiftRankRecord>& players) {
    // When takeFor says no, the ranking is dropped and the window is neither opened nor filled.
    if (!AwaitedWindow<OpcodeTable::CG_GIFT_RANK>::takeFor(views().debateRank))
        return;
    views().debateRank().show();
    views().debateRank().setRankList(players);
}
