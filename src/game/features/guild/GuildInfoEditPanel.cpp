/*
 * Keeps the guild's two notices until the editor is first shown, and sends the edited ones to the
 * server.
 */
#include "game/features/guild/GuildInfoEditPanel.h"

#include "game/features/guild/GuildMessages.h"
#include "game/features/guild/GuildNoticeEditor.h"

void GuildInfoEditPanel::setInfo(const std::string& innerNotice, const std::string& outerNotice) {
    innerNotice_ = innerNotice;
    outerNotice_ = outerNotice;
    // Before the first show() there is no editor, and the stored texts wait for it. Later ones are
    // handed on here, so show() need not repeat them.
    if (editor_)
        editor_->setInfo(innerNotice, outerNotice);
}

void GuildInfoEditPanel::changeGuildInfo(const std::string& innerNotice, const std::string& outerNotice) {
    GuildMessages::CG_GUILD_SETTING(innerNotice, outerNotice);
    close();
}

void GuildInfoEditPanel::show() {
    if (!editor_) {
        editor_ = make<GuildNoticeEditor>();
        editor_->setCallBack = {this, &GuildInfoEditPanel::changeGuildInfo};
        editor_->setInfo(innerNotice_, outerNotice_);
    }
    editor_->show();
}

void GuildInfoEditPanel::close() {
    if (editor_)
        editor_->hide();
}
