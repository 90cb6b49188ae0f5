#pragma once
#include "runtime/base/Callback.h"

class DisplayObject;

// What the guides for new players point at. A window offers its own targets, so a guide needs to know no window:
//
//   TutorTargets::offer(TutorTargets::STAGE, {this, &StageMapWindow::stageButton});
//   TutorTargets::offer(TutorTargets::START_BATTLE, {this, [this] { return startButton_.get(); }});
//
// A target that has several objects is asked for one of them by its place, from 0. What has to happen before it can be
// pointed at, as the turning of a page, happens when it is asked for.
struct TutorTargets {
    enum Target {
        BUILDING,     // of the city
        NPC_HEAD,     // of those who are in a building
        NPC_OPTION,   // what can be chosen in a talk
        QUEST_TRACK,  // the quest on the HUD
        TOOL_BUTTON,  // of the tool bar, by its right
        STAGE,        // of a mission
        START_BATTLE, // in the window of a stage
        ENHANCE_ROW,
        ENHANCE_CLOSE,
        HIRE_AREA, // the first of the new generals
        RECRUIT_CLOSE,
        RESEARCH, // the first talent on the page of formations
        RESEARCH_CLOSE,
        DEPLOY_HEAD,  // a general of the window of formations,
        DEPLOY_PLACE, // and the positions there
        DEPLOY_CLOSE,
        ROLE_TRAIN,   // the button that leads to the training of generals,
        TRAIN_BUTTON, // the one that begins it,
        TRAIN_SAVE,   // and the one that keeps the result
        HUNTER,       // of fates
        FATE_BAG,     // the button for the bag of fates
        FATE_ITEM,    // a fate in that bag,
        FATE_SLOT,    // and a general's place for one
        FATE_CLOSE,
        ARENA_OPPONENT,
        BEAUTY, // of the list,
        BEAUTY_APPOINT,
        BEAUTY_TOUCH,
        BEAUTY_SIDE_PANEL,
        BEAUTY_CLOSE,
        BEAUTY_ICON,           // on the HUD, for those who can be won,
        BEAUTY_RECEIVE,        // the second of them,
        BEAUTY_RECEIVE_CONFIRM // and the button below her
    };
    using Finder = Callback<DisplayObject*(int index)>;

    static void offer(Target target, const Finder& finder);   // in place of an earlier one
    static DisplayObject* find(Target target, int index = 0); // null while there is none
};
