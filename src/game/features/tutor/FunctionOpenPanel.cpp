/*
 * Announces a newly opened function with an effect and then leads the player into it. announce
 * looks the right up in a fixed table, works out which bar of the HUD holds its button, and starts
 * the effect. The effect has begin as its callback, which takes an id and starts the fitting
 * tutorial, or for a few functions something else. The table and begin are separate lists, so a
 * function may have an effect and no follow-up.
 */
#include "game/features/tutor/FunctionOpenPanel.h"

#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/PanelIds.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/MainToolBar.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/mission/MissionListPanel.h"
#include "game/features/oil/OilMessages.h"
#include "game/features/practice/IdlePracticeController.h"
#include "game/features/scene/CityMapView.h"
#include "game/features/tutor/FunctionUnlockEffect.h"
#include "game/features/tutor/TutorConstants.h"
#include "game/features/tutor/TutorialController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

namespace {

using Rights = FunctionRightIds;
using Tutor = TutorConstants;

// The lookup takes the first row with the right, so a second row for the same right would not be
// reached. Most rows repeat one id; a few differ, as BOSS, which has no id of its own besides the
// right and goes by ACTIVITY. The bar is not given here, since it depends on the HUD.
const FunctionUnlock UNLOCKS[] = {
    {Rights::ARENA, Rights::ARENA, "top_arena", Rights::ARENA},
    {Rights::ARRAY, Rights::ARRAY, "toolbar_deploy", Rights::ARRAY},
    {Rights::STRENTHEN, Rights::STRENTHEN, "toolbar_upgrade", Rights::STRENTHEN},
    {Rights::TALENT, Rights::TALENT, "toolbar_research", Rights::TALENT},
    {Rights::COIN_RUNE, Rights::COIN_RUNE, "top_rune", Rights::COIN_RUNE},
    {Rights::DQ, Rights::DQ, "top_dailyquest", Rights::DQ},
    {Rights::TRAIN, PanelIds::CHARBTN, "toolbar_train", Rights::TRAIN},
    {Rights::FRIEND, Rights::FRIEND, "toolbar_friend", Rights::FRIEND},
    {Rights::HIRE_PET, Rights::HIRE_PET, "toolbar_partner", Rights::HIRE_PET},
    {Rights::FATE, Rights::FATE, "toolbar_fateslot", Rights::FATE},
    {Rights::CAMP_ACTIVITY, Rights::ACTIVITY, "900002", Rights::ACTIVITY},
    {Rights::BOSS, Rights::ACTIVITY, "900009", Rights::ACTIVITY},
    {Rights::GUILD, Rights::GUILD, "toolbar_power", Rights::GUILD},
    {Rights::CONVOY, Rights::CONVOY, "top_convoy", Rights::CONVOY},
    {Rights::TAX_GENERAL, Rights::TAX_GENERAL, "toolbar_tax", Rights::TAX_GENERAL},
    {Rights::TAVERN, Rights::TAVERN, "top_tavern", Rights::TAVERN},
    {Rights::FORMATION, Rights::FORMATION, "top_formation", Rights::FORMATION},
    {Rights::DRAUG_GRID_ONE, Rights::DRAUG_GRID_ONE, "top_draug", Rights::DRAUG_GRID_ONE},
    {Rights::SIXARTS, Rights::SIXARTS, "toolbar_sixarts", Rights::SIXARTS},
    {Rights::ASSISTROLE, PanelIds::ASSISTROLE_BTN, "toolbar_sixarts", Rights::TRAIN},
    {Rights::BEAUTY, Rights::BEAUTY, "toolbar_beauty", Rights::BEAUTY},
    {Rights::GEMSTONE, Rights::GEMSTONE, "toolbar_gem", Rights::GEMSTONE},
    {Rights::SENIOR_DQ, Rights::SENIOR_DQ, "top_weaponfalldown", Rights::SENIOR_DQ},
    {Rights::OIL, Rights::OIL, "top_twelvehero", Rights::OIL},
};

// The tool bar is asked first and wins if both bars have the function. On the top bar either id
// counts, so BOSS is also found through an entry for ACTIVITY. NO_BAR means that neither has a
// button for it.
int barOf(const FunctionUnlock& unlock) {
    if (views().mainHud().toolBar().getToolButton(unlock.rightId))
        return Tutor::TOOLBAR;
    const bool isOnBoard = std::ranges::any_of(TopFunctionIds::ALL_TOPFUNC, [&](const TopFunctionIds::Opened& opened) {
        return opened.rightId == unlock.rightId || opened.rightId == unlock.iconId;
    });
    return isOnBoard ? Tutor::TOPBAR : FunctionUnlock::NO_BAR;
}

} // namespace

FunctionOpenPanel::FunctionOpenPanel() : effect_(make<FunctionUnlockEffect>()) {
    effect_->opened = &FunctionOpenPanel::begin;
}

// Defined here, where FunctionUnlockEffect is a complete type, as releasing effect_ may need it.
FunctionOpenPanel::~FunctionOpenPanel() = default;

void FunctionOpenPanel::clear() {
    effect_->clear();
}

void FunctionOpenPanel::announce(int rightId) {
    // Comes before the lookup, so the open panels close even for a right that has no row.
    StageLayers::panel().closeAll();
    const auto found = std::ranges::find(UNLOCKS, rightId, &FunctionUnlock::rightId);
    if (found == std::end(UNLOCKS))
        return;
    // A copy, because the table is constant and the bar is worked out for each announcement.
    FunctionUnlock unlock = *found;
    unlock.bar = barOf(unlock);
    effect_->play(unlock);
}

// Ids without a case do nothing. Most cases start a tutorial; PRACTICE starts the practice itself,
// and OIL sends a request to the server.
void FunctionOpenPanel::begin(int id) {
    TutorialController& tutor = controllers().tutor();
    switch (id) {
    case Rights::ARRAY:
        // With a single general there is no tutorial for the array, and nothing else happens.
        if (controllers().pet().petList.size() > 1)
            tutor.startTutor(Tutor::DEPLOY);
        break;
    case Rights::STRENTHEN:
        return tutor.startTutor(Tutor::UPGRADE);
    case Rights::TALENT:
        return tutor.startTutor(Tutor::RESEARCH);
    case Rights::HIRE_PET:
        return tutor.startTutor(Tutor::PARTNER);
    case Rights::TRAIN:
        return tutor.startTutor(Tutor::TRAIN);
    case Rights::PRACTICE:
        return controllers().practice().startPractice(true);
    case Rights::FATE:
        return tutor.startTutor(Tutor::FASTESLOT);
    case Rights::ARENA:
        return tutor.startTutor(Tutor::ARENA);
    case Rights::TAX_GENERAL:
        // The city and the mission list are dealt with first, so both calls are done when the tax
        // tutorial starts.
        views().city().clickFunctionBuilding();
        views().mission.tell(&MissionListPanel::showTaxEntry);
        return tutor.startTutor(Tutor::TAX);
    case Rights::BEAUTY:
        return tutor.startTutor(Tutor::BEAUTY);
    case Rights::OIL:
        return OilMessages::CG_OPEN_OIL_BATTLE_PANEL();
    }
}
