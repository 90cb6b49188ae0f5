/*
 * Turns what happens to the first quests into steps of the tutorial. The quest's id and whether it
 * is accomplished pick a row of a fixed table, and the moment picks a number in that row, which
 * starts a guide, moves the running one on or ends it. Nothing is remembered here, so a moment
 * that is reported twice acts twice.
 */
#include "game/features/quest/QuestGuides.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/quest/QuestRecord.h"
#include "game/features/tutor/TutorConstants.h"
#include "game/features/tutor/TutorialController.h"
#include "game/frame/ControllerRegistry.h"

using Tutor = TutorConstants;

namespace {

// A moment that begins no guide has one of these.
constexpr int NONE = 0;
constexpr int STEP = -1; // the guide that runs moves on
constexpr int STOP = -2; // the guide that runs ends

// A row stands for one state of one quest. The places in "at" follow the order of Moment, so a new
// Moment shifts the meaning of every row unless it comes right before _COUNT.
struct Guide {
    int questId;
    bool isAccomplished;
    int at[QuestGuides::_COUNT]; // for each Moment, the guide that begins
};

// Places left out at the end of a row are 0, which is NONE. QUESTID_02, not accomplished, at
// DOING_NEW finds STEP; at HANDED_IN it finds nothing to do.
constexpr Guide GUIDES[] = {
    {Tutor::QUESTID_01, true, {Tutor::FRIST_QUEST_DIALOG}},
    {Tutor::QUESTID_02,
     false,
     {Tutor::FINISH_QUEST_OVER, Tutor::FINISH_QUEST_OVER, STEP, Tutor::TASK2_UNDONE, Tutor::FINISH_QUEST}},
    {Tutor::QUESTID_02, true, {Tutor::AUTO_FINDWAY2, Tutor::AUTO_FINDWAY2, Tutor::TASK2_DONE}},
    {Tutor::QUESTID_03, false, {NONE, NONE, Tutor::TASK3_UNDONE, Tutor::TASK3_NEW_UNDONE, Tutor::TASK3_NEW_UNDONE}},
    {Tutor::QUESTID_03, true, {Tutor::TASK3_DONE, Tutor::TASK3_DONE, Tutor::TASK3_NEW_DONE, STOP, STOP, STOP}},
    {Tutor::QUESTID_04, false, {Tutor::TASK4_UNDONE, Tutor::TASK4_UNDONE, Tutor::TASK4_UNDONE, Tutor::TASK4_UNDONE}},
    {Tutor::QUESTID_04, true, {Tutor::TASK4_DONE, Tutor::TASK4_DONE, Tutor::TASK4_NEWDONE}},
    {Tutor::QUESTID_05,
     false,
     {Tutor::TASK5_NEW_UNDONE, Tutor::TASK5_NEW_UNDONE, Tutor::TASK5_NEW_UNDONE, Tutor::TASK5_UNDONE,
      Tutor::TASK5_UNDONE}},
    {Tutor::QUESTID_05, true, {Tutor::TASK5_DONE, Tutor::TASK5_DONE, Tutor::TASK5_NEWDONE}},
    {Tutor::QUESTID_06, true, {NONE, NONE, STOP}},
};

TutorialController& tutor() {
    return controllers().tutor();
}

} // namespace

void QuestGuides::onQuest(const QuestRecord& quest, Moment moment) {
    for (const Guide& guide : GUIDES) {
        if (guide.questId != quest.id || guide.isAccomplished != quest.isAccomplished)
            continue;
        const int then = guide.at[moment];
        if (then == STEP)
            NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
        else if (then == STOP)
            tutor().stopTutor();
        else if (then != NONE)
            tutor().startTutor(then);
        // The first matching row decides; a second one for the same id and state would never be
        // reached.
        return;
    }
}

void QuestGuides::onNoQuest() {
    const PlayerPropertyController& player = controllers().playerProps();
    if (player.level() == 1 && player.playerPropMap[GamePropertyKeys::CURRENT_EXP].toInt() == 0)
        tutor().startTutor(Tutor::FRIST_QUEST_DIALOG);
}
