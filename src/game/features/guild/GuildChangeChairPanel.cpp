/*
 * Opens the dialog for choosing the next chair and turns the answer into a request to the server.
 * The dialog is filled before it is shown.
 */
#include "game/features/guild/GuildChangeChairPanel.h"

#include "game/features/guild/GuildChangeChairDialog.h"
#include "game/features/guild/GuildConstants.h"
#include "game/features/guild/GuildMessages.h"

GuildChangeChairPanel::GuildChangeChairPanel() : dialog_(make<GuildChangeChairDialog>()) {
    dialog_->sureCallBack = {this, &GuildChangeChairPanel::onSure};
}

void GuildChangeChairPanel::updateList(const std::vector<Ref<GuildMemberRecord>>& assistants) {
    dialog_->updateList(assistants);
    show();
}

void GuildChangeChairPanel::onSure(const Long64& memberId) {
    GuildMessages::CG_PRIV_OPER(GuildConstants::CHANGE, memberId);
    // The window closes as soon as the request is sent, without waiting for the server's answer.
    close();
}

void GuildChangeChairPanel::show() {
    dialog_->show();
}

void GuildChangeChairPanel::close() {
    dialog_->hide();
}
