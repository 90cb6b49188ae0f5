/*
 * Shows an activity with its icon, texts and either a join button or a line about its state.
 * setData stores the definition and puts the row into its first look, with the level in place of a
 * state; applyState then changes that look for the status from the server. Both go through
 * showState or showButton, which keep exactly one of the two visible. The stored definition also
 * supplies the id for joining and the reward text to fall back on.
 */
#include "game/features/guildactivities/GuildActivityRow.h"

#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"
#include "game/features/guildactivities/GuildActivityStateRecord.h"

namespace {

// These values have to match the status numbers in GuildActivityStateRecord.
enum Status { NOT_BEGUN = 0, OPEN = 1, ENDED = 2, NOT_NOW = 3 };

} // namespace

// The button's lambda reads definition_ when it is tapped, not here, so it passes on the id of the
// activity last set.
GuildActivityRow::GuildActivityRow()
    : icon_(make<LoadImage>()), name_(addText(*this, "guildActiveUI_name")),
      reward_(addText(*this, "guildActiveUI_reward")), desc_(addText(*this, "guildActiveUI_descText")),
      state_(addText(*this, "guildActiveUI_state")),
      joinBtn_(addButton(*this, "guildActiveUI_join", "active_participate",
                         {this, [this] { joinCallBack(definition_.id); }})) {
    add(make<SkinBitmap>("component_grid_bg88", "guildActiveUI_icon"));
    icon_->setStyleName("guildActiveUI_icon");
    add(icon_);
    add(make<SkinBitmap>("component_grid_border88", "guildActiveUI_icon"));
    add(make<SkinBitmap>("component_bg_line2", "guildActiveUI_line"));
    joinBtn_->tipHideCallBack = &ToolTip::hide;
}

void GuildActivityRow::setData(const GuildFunctionRecord& activity) {
    definition_ = activity;
    name_->fitText(activity.name);
    desc_->fitHtml(activity.descText);
    reward_->fitHtml(activity.rewardText);
    icon_->load(ResourcePaths::getItemIcon(activity.icon));
    ColorStateFilters::setbwBitmap(icon_);
    // Until a state arrives, the row names the level of the activity and has no button.
    showState(ResourceStore::getHtmlLang("guildActiveState", {activity.level}));
}

// OPEN and NOT_NOW both show the button, but only OPEN lets it be used. An unknown status keeps
// the present text of the state line and hides the button.
void GuildActivityRow::applyState(const GuildActivityStateRecord& state) {
    ColorStateFilters::setbwBitmap(icon_, state.status == NOT_BEGUN);
    if (state.status == OPEN || state.status == NOT_NOW)
        showButton(state.buttonText, state.status == OPEN);
    else if (state.status == NOT_BEGUN)
        showState(ResourceStore::getLang("active_noBegin"));
    else
        showState(state.status == ENDED ? ResourceStore::getLang("active_end") : state_->markup());
    // Falling back to the definition matters when an earlier state replaced the reward: an empty
    // text now brings the original back.
    reward_->fitHtml(state.stateText.empty() ? definition_.rewardText : state.stateText);
}

void GuildActivityRow::showState(const std::string& html) {
    state_->fitHtml(html);
    state_->setVisible(true);
    joinBtn_->setVisible(false);
}

void GuildActivityRow::showButton(const std::string& label, bool canJoin) {
    state_->setVisible(false);
    joinBtn_->setVisible(true);
    joinBtn_->setText(label);
    joinBtn_->setDisabled(!canJoin);
    // The callback is replaced with each state and holds its own copy of canJoin, so the tip
    // agrees with the latest state. Only a disabled button explains itself; an enabled one hides
    // any tip.
    joinBtn_->tipShowCallBack = [canJoin] {
        if (canJoin)
            ToolTip::hide();
        else
            ToolTip::show(ResourceStore::getLang("sevenStar_secDayTip"), true);
    };
}
