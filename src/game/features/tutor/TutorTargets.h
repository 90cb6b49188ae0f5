#pragma once
#include "runtime/base/Callback.h"

class DisplayObject;

// What the guides for new players point at. A window offers its own targets, so that a guide needs to know no window:
//
//   TutorTargets::offer(TutorTargets::STAGE, {this, &StageMapWindow::stageButton});
//   TutorTargets::offer(TutorTargets::START_BATTLE, {this, [this] { return startButton_.get(); }});
//
// A target that has several objects is asked for one of them by its place, from 0. The finder may also have to turn a
// page before the target can be seen.
struct TutorTargets {
    enum Target {
        BUILDING,     // a building of the city
        NPC_HEAD,     // somebody in a building
        NPC_OPTION,   // an answer in a talk
        QUEST_TRACK,  // the quest on the HUD
        TOOL_BUTTON,  // a button of the tool bar; its index is the right
        STAGE,        // a stage of a mission
        START_BATTLE, // the button for the battle in the window of a stage
        ENHANCE_ROW,
        ENHANCE_CLOSE,
        HIRE_AREA, // the first of the new generals
        RECRUIT_CLOSE,
        RESEARCH, // the first talent on the page of formations
        RESEARCH_CLOSE,
        DEPLOY_HEAD,  // a general in the window of formations
        DEPLOY_PLACE, // a position in the window of formations
        DEPLOY_CLOSE,
        ROLE_TRAIN,   // the button that leads to the training of generals
        TRAIN_BUTTON, // the button that begins a training
        TRAIN_SAVE,   // the button that keeps the result of a training
        HUNTER,       // somebody who finds fates
        FATE_BAG,     // the button for the bag of fates
        FATE_ITEM,    // a fate in the bag
        FATE_SLOT,    // a general's place for a fate
        FATE_CLOSE,
        ARENA_OPPONENT,
        BEAUTY, // a lady in the list of companions
        BEAUTY_APPOINT,
        BEAUTY_TOUCH,
        BEAUTY_SIDE_PANEL,
        BEAUTY_CLOSE,
        BEAUTY_ICON,           // the button on the HUD for ladies who can be won
        BEAUTY_RECEIVE,        // the second lady who can be won
        BEAUTY_RECEIVE_CONFIRM // the button below that lady
    };
    using Finder = Callback<DisplayObject*(int index)>;

    static void offer(Target target, const Finder& finder);   // replaces an earlier offer
    static DisplayObject* find(Target target, int index = 0); // null while nobody offers the target
};
