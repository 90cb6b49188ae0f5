/*
 * Passes the name confirmed in its window to the guild controller and closes only if createGuild
 * returns true, so an empty name leaves it open.
 */
#include "game/features/guild/GuildCreatePanel.h"

#include "game/features/guild/GuildController.h"
#include "game/features/guild/GuildCreateWindow.h"
#include "game/frame/ControllerRegistry.h"

GuildCreatePanel::GuildCreatePanel() : window_(own<GuildCreateWindow>()) {
    window_->confirmCallBack = {this, &GuildCreatePanel::onSure};
}

void GuildCreatePanel::onSure(const std::string& name) {
    if (controllers().guild().createGuild(name))
        close();
}
