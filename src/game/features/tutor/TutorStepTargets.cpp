/*
 * Tells which object on the screen a step of a guide points at. The step is looked up in a fixed
 * table, or a name from the script is turned into the same kind of pointer. The pointer holds no
 * object: it asks TutorTargets at each call of find(), so it can be made before its window exists,
 * and the answer may be null.
 */
#include "game/features/tutor/TutorStepTargets.h"

#include "game/config/FunctionRightIds.h"
#include "game/features/tutor/TutorConstants.h"
#include "runtime/display/DisplayObject.h"

#include <algorithm>

namespace {

using Tutor = TutorConstants;
using To = TutorTargets;

// The guide and the step together are the key. Steps count from 0, like step_ in
// TutorialController.
struct Row {
    int tutorId;
    int step;
    TutorPointer pointer;
};

// The steps are places in the script's list, so a step put in or taken out there means moving the
// later rows of that guide here. A step without a row, such as 0 of FINISH_QUEST or 9 of Msg19,
// has no target in this table. The rows also steer progress: TutorialController looks for NPC_HEAD
// and NPC_OPTION in them to decide whether news of people or of a talk moves a guide on. Changing
// a target there changes more than the place of the light.
const Row ROWS[] = {
    {Tutor::FRIST_QUEST_DIALOG, 0, {To::BUILDING}},
    {Tutor::FRIST_QUEST_DIALOG, 1, {To::NPC_HEAD}},
    {Tutor::FRIST_QUEST_DIALOG, 2, {To::NPC_OPTION}},
    {Tutor::FRIST_QUEST_DIALOG, 3, {To::NPC_OPTION}},
    {Tutor::FRIST_QUEST_DIALOG, 4, {To::NPC_OPTION}},
    {Tutor::FINISH_QUEST, 1, {To::NPC_OPTION}},
    {Tutor::FINISH_QUEST, 2, {To::QUEST_TRACK}},
    {Tutor::FINISH_QUEST, 3, {To::STAGE}},
    {Tutor::FINISH_QUEST, 4, {To::START_BATTLE}},
    {Tutor::FINISH_QUEST_OVER, 0, {To::QUEST_TRACK}},
    {Tutor::FINISH_QUEST_OVER, 1, {To::STAGE}},
    {Tutor::FINISH_QUEST_OVER, 2, {To::START_BATTLE}},
    {Tutor::AUTO_FINDWAY2, 0, {To::QUEST_TRACK}},
    {Tutor::AUTO_FINDWAY2, 1, {To::NPC_OPTION}},
    {Tutor::TASK2_DONE, 0, {To::QUEST_TRACK}},
    {Tutor::TASK2_DONE, 1, {To::NPC_HEAD}},
    {Tutor::TASK2_DONE, 2, {To::NPC_OPTION}},
    {Tutor::TASK2_UNDONE, 0, {To::QUEST_TRACK}},
    {Tutor::TASK2_UNDONE, 1, {To::NPC_OPTION}},
    {Tutor::TASK2_UNDONE, 2, {To::QUEST_TRACK}},
    {Tutor::TASK3_NEW_UNDONE, 0, {To::QUEST_TRACK}},
    {Tutor::TASK3_NEW_UNDONE, 1, {To::NPC_OPTION}},
    {Tutor::TASK3_UNDONE, 0, {To::QUEST_TRACK}},
    {Tutor::TASK3_UNDONE, 1, {To::STAGE, 1}},
    {Tutor::TASK3_UNDONE, 2, {To::START_BATTLE}},
    {Tutor::TASK3_UNDONE, 3, {To::STAGE, 2}},
    {Tutor::TASK3_UNDONE, 4, {To::START_BATTLE}},
    {Tutor::TASK3_UNDONE, 5, {To::STAGE, 3}},
    {Tutor::TASK3_UNDONE, 6, {To::START_BATTLE}},
    {Tutor::TASK3_NEW_DONE, 0, {To::QUEST_TRACK}},
    {Tutor::TASK3_NEW_DONE, 1, {To::NPC_HEAD}},
    {Tutor::TASK3_NEW_DONE, 2, {To::NPC_OPTION}},
    {Tutor::TASK3_DONE, 0, {To::QUEST_TRACK}},
    {Tutor::TASK3_DONE, 1, {To::NPC_OPTION}},
    {Tutor::UPGRADE, 1, {To::ENHANCE_ROW}},
    {Tutor::UPGRADE, 2, {To::ENHANCE_ROW}},
    {Tutor::UPGRADE, 3, {To::ENHANCE_CLOSE}},
    {Tutor::TASK4_UNDONE, 0, {To::QUEST_TRACK}},
    {Tutor::TASK4_UNDONE, 1, {To::NPC_OPTION}},
    {Tutor::TASK4_NEWDONE, 1, {To::NPC_OPTION}},
    {Tutor::TASK4_DONE, 0, {To::QUEST_TRACK}},
    {Tutor::TASK4_DONE, 1, {To::NPC_OPTION}},
    {Tutor::TASK5_UNDONE, 0, {To::QUEST_TRACK}},
    {Tutor::TASK5_UNDONE, 1, {To::NPC_OPTION}},
    {Tutor::TASK5_NEW_UNDONE, 0, {To::QUEST_TRACK}},
    {Tutor::TASK5_NEW_UNDONE, 1, {To::STAGE, 4}},
    {Tutor::TASK5_NEW_UNDONE, 2, {To::START_BATTLE}},
    {Tutor::TASK5_NEW_UNDONE, 3, {To::STAGE, 5}},
    {Tutor::TASK5_NEW_UNDONE, 4, {To::START_BATTLE}},
    {Tutor::TASK5_NEW_UNDONE, 5, {To::STAGE, 6}},
    {Tutor::TASK5_NEW_UNDONE, 6, {To::START_BATTLE}},
    {Tutor::TASK5_NEWDONE, 0, {To::QUEST_TRACK}},
    {Tutor::TASK5_NEWDONE, 1, {To::NPC_HEAD, 1}},
    {Tutor::TASK5_NEWDONE, 2, {To::NPC_OPTION}},
    {Tutor::TASK5_NEWDONE, 3, {To::NPC_OPTION}},
    {Tutor::TASK5_DONE, 0, {To::QUEST_TRACK}},
    {Tutor::TASK5_DONE, 1, {To::NPC_OPTION}},
    {Tutor::TASK5_DONE, 2, {To::NPC_OPTION}},

    {Tutor::BEAUTY, 0, {To::BEAUTY_APPOINT}},
    {Tutor::BEAUTY, 1, {To::BEAUTY}},
    {Tutor::BEAUTY, 2, {To::BEAUTY, 0, Point{214, 0}}},
    {Tutor::BEAUTY, 3, {To::BEAUTY_TOUCH}},
    {Tutor::BEAUTY, 4, {To::BEAUTY_SIDE_PANEL, 0, Point{35, 433}}},
    {Tutor::BEAUTY, 5, {To::BEAUTY_CLOSE}},
    {Tutor::BEAUTY, 6, {To::BEAUTY_ICON}},
    {Tutor::BEAUTY, 7, {To::BEAUTY_RECEIVE, 0, Point{1, 463}}},
    {Tutor::BEAUTY, 8, {To::BEAUTY_RECEIVE_CONFIRM}},
    {Tutor::PARTNER, 0, {To::BUILDING, 4}},
    {Tutor::PARTNER, 1, {To::NPC_HEAD}},
    {Tutor::PARTNER, 2, {To::NPC_OPTION, 1}},
    {Tutor::PARTNER, 3, {To::HIRE_AREA}},
    {Tutor::PARTNER, 4, {To::HIRE_AREA}},
    {Tutor::PARTNER, 5, {To::RECRUIT_CLOSE}},
    {Tutor::Msg19, 0, {To::HIRE_AREA}},
    {Tutor::Msg19, 1, {To::HIRE_AREA}},
    {Tutor::Msg19, 2, {To::HIRE_AREA}},
    {Tutor::Msg19, 3, {To::RECRUIT_CLOSE}},
    {Tutor::Msg19, 4, {To::TOOL_BUTTON, FunctionRightIds::TALENT}},
    {Tutor::Msg19, 5, {To::RESEARCH}},
    {Tutor::Msg19, 6, {To::RESEARCH}},
    {Tutor::Msg19, 7, {To::RESEARCH_CLOSE}},
    {Tutor::Msg19, 8, {To::TOOL_BUTTON, FunctionRightIds::ARRAY}},
    {Tutor::Msg19, 10, {To::DEPLOY_CLOSE}},
    {Tutor::ARENA, 0, {To::ARENA_OPPONENT}},
    {Tutor::TRAIN, 0, {To::ROLE_TRAIN}},
    {Tutor::TRAIN, 1, {To::TRAIN_BUTTON}},
    {Tutor::TRAIN, 2, {To::TRAIN_SAVE}},
    {Tutor::FASTESLOT, 0, {To::HUNTER}},
    {Tutor::FASTESLOT, 1, {To::FATE_BAG}},
    {Tutor::FASTESLOT, 3, {To::FATE_CLOSE}},
};

} // namespace

// On his way into a battle the player may be a window ahead of the guide, or behind it.
DisplayObject* TutorPointer::find() const {
    DisplayObject* found = TutorTargets::find(target, index);
    // Only the two battle targets replace each other, and only when the wanted object is missing
    // or not on the stage. All others are returned as found, so a caller may get one that is not
    // on the stage.
    if ((target != To::STAGE && target != To::START_BATTLE) || (found && found->stage()))
        return found;
    // The index is not passed on, so the other target is asked for its place 0. A step with
    // {STAGE, 2} whose button is not on the stage gets the button for the battle instead, or null
    // if nobody offers that either.
    return TutorTargets::find(target == To::STAGE ? To::START_BATTLE : To::STAGE);
}

// The first row that fits wins, so a second one for the same guide and step would not be reached.
// A step beyond the guide's end simply has no row, which lets TutorialController ask about the
// step after the current one without checking it first.
std::optional<TutorPointer> TutorStepTargets::of(int tutorId, int step) {
    const auto found =
        std::ranges::find_if(ROWS, [&](const Row& row) { return row.tutorId == tutorId && row.step == step; });
    if (found == std::end(ROWS))
        return {};
    return found->pointer;
}

// The names must match the script's exactly. Any other gives nothing, so isAboutTalk can pass on
// the target name of each light without looking at it.
std::optional<TutorPointer> TutorStepTargets::named(const std::string& name) {
    if (name == "1")
        return TutorPointer{To::NPC_OPTION};
    if (name == "zhaomu2")
        return TutorPointer{To::NPC_OPTION, 1};
    if (name == "questTrackBtn")
        return TutorPointer{To::QUEST_TRACK};
    return {};
}
