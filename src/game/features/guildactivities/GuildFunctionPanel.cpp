/*
 * Keeps the guild's activities, their states and the ones going on, and passes lists and states to
 * the window while it is open. What comes while it is closed waits for onShow. Starts and ends of
 * activities also go to the HUD button, whether or not the window is open.
 */
#include "game/features/guildactivities/GuildFunctionPanel.h"

#include "game/features/guild/GuildController.h"
#include "game/features/guild/GuildMessages.h"
#include "game/features/guildactivities/GuildActiveListView.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/hud/TopFunctionPanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

void GuildFunctionPanel::makeWindow() {
    window_ = own<GuildActiveListView>();
    window_->joinCallBack = {this, &GuildFunctionPanel::join};
}

void GuildFunctionPanel::toggle() {
    // Tested before the toggle, which turns the answer around: the query goes out on opening, not
    // on closing.
    if (!isOpen())
        GuildMessages::CG_QUERY_GUILD_FUNC();
    WindowView::toggle();
}

void GuildFunctionPanel::onShow() {
    window_->update(activities_);
    window_->updateActivityStates(states_);
}

void GuildFunctionPanel::updateList(const std::vector<GuildFunctionRecord>& activities) {
    activities_ = activities;
    // The old states belong to the old list, and onShow would lay them over the new one.
    states_.clear();
    if (isOpen())
        window_->update(activities_);
}

void GuildFunctionPanel::updateActivityStates(const std::vector<GuildActivityStateRecord>& states) {
    states_ = states;
    if (isOpen())
        window_->updateActivityStates(states_);
}

// The answer of the server opens the window of the activity.
void GuildFunctionPanel::join(int activityId) {
    close();
    controllers().guild().openActivity(activityId);
}

void GuildFunctionPanel::markActivityStarted(int activityId, const std::string& text) {
    // A second start of the same activity replaces its text and adds no entry, so one
    // clearActivityStarted is enough to end it.
    started_[activityId] = text;
    if (isOpen())
        GuildMessages::CG_QUERY_GUILD_FUNC();
    updateHighlight();
}

void GuildFunctionPanel::clearActivityStarted(int activityId) {
    started_.erase(activityId);
    updateHighlight();
}

void GuildFunctionPanel::updateHighlight() const {
    MainHudView& hud = views().mainHud();
    // The map is sorted by id: with activities 5 and 2 going on, the label is the text of 2. With
    // none left the label is not touched and only the highlight goes.
    if (!started_.empty())
        hud.topBar().setTopFuncLabel(TopFunctionIds::GUILDACTIVITY, started_.begin()->second);
    hud.setTopFuncHighlight(TopFunctionIds::GUILDACTIVITY, !started_.empty());
}

void GuildFunctionPanel::leaveGuild() {
    close();
    activities_.clear();
    states_.clear();
    started_.clear();
    // The window is null until makeWindow has run, and the player may leave the guild before that.
    if (window_)
        window_->clear();
}
