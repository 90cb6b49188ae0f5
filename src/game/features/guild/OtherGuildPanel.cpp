/*
 * Joins the window about another guild to the guild list: it fills and opens the window, and going
 * back closes it and refreshes the list.
 */
#include "game/features/guild/OtherGuildPanel.h"

#include "game/features/guild/GuildListPanel.h"
#include "game/features/guild/GuildOtherInfoView.h"
#include "game/frame/ViewManager.h"

OtherGuildPanel::OtherGuildPanel() : window_(own<GuildOtherInfoView>()) {
    window_->backCallBack = {this, &OtherGuildPanel::goBack};
}

// The record is dereferenced at once, so it must not be null.
void OtherGuildPanel::showOtherGuild(const Ref<GuildInfoRecord>& guild) {
    window_->showOtherGuild(*guild);
    show();
}

void OtherGuildPanel::goBack() {
    close();
    views().guildList().refreshList();
}
