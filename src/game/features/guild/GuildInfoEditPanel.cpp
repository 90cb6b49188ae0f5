#include "game/features/guild/GuildInfoEditPanel.h"

#include "game/features/guild/GuildMessages.h"
#include "game/features/guild/GuildNoticeEditor.h"

GuildInfoEditPanel::GuildInfoEditPanel() : editor_(make<GuildNoticeEditor>()) {
    editor_->setCallBack = {this, &GuildInfoEditPanel::changeGuildInfo};
}

void GuildInfoEditPanel::setInfo(const std::string& innerNotice, const std::string& outerNotice) {
    editor_->setInfo(innerNotice, outerNotice);
}

void GuildInfoEditPanel::changeGuildInfo(const std::string& innerNotice, const std::string& outerNotice) {
    GuildMessages::CG_GUILD_SETTING(innerNotice, outerNotice);
    close();
}

void GuildInfoEditPanel::show() {
    editor_->show();
}

void GuildInfoEditPanel::close() {
    editor_->hide();
}
