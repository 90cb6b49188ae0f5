#pragma once
#include "core/mvc/IController.h"
#include "game/features/activity/ActivityRecord.h"
#include "game/features/debate/DebatePlayerRecord.h"
#include "game/features/debate/DebateQuestionRecord.h"
#include "game/features/debate/GiftRankRecord.h"
#include "game/features/noticeboard/NoticeBoardActivityRecord.h"

#include <array>

// Keeps the activities of the day, and hands what the server says of events and of the debate to their views.
class ActivityController : public IController {
public:
    static constexpr std::array ACTIVITYLIST = {1, 2, 3, 6}; // the ids that the client knows
    std::vector<Ref<ActivityRecord>> activityList;

    void setActivityList(std::vector<Ref<ActivityRecord>> activities);
    void setDollList(const std::vector<int>& activityIds); // the activities to which the player has sent a double

    void onBoardEventList(const std::vector<Ref<NoticeBoardActivityRecord>>& events);
    void onBonusStatus(int bonusId, int status);

    void openGiftRank();
    void updateWaitTime(int seconds);
    void showQuestion(const DebateQuestionRecord& question);
    void showPlayers(const std::vector<Ref<DebatePlayerRecord>>& left,
                     const std::vector<Ref<DebatePlayerRecord>>& right);
    void debateAnswer(int answer); // the player's answer: 1 or 2, 0 for none
    void showCorrectAnswer(int answer);
    void showScore(int correct, int wrong);
    void debateEnd();
    void showGiftRank(const std::vector<GiftRankRecord>& players);

    void clear() override { activityList.clear(); }

private:
};
