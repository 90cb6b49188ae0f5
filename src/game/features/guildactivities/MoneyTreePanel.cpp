/*
 * Keeps the last tree record, hands it to the window in onShow, and sends the window's taps on to
 * GuildMessages.
 */
#include "game/features/guildactivities/MoneyTreePanel.h"

#include "game/features/guild/GuildMessages.h"
#include "game/features/guildactivities/MoneyTreeView.h"

MoneyTreePanel::MoneyTreePanel() : window_(own<MoneyTreeView>()) {
    window_->joinCallBack = &GuildMessages::CG_MONEY_TREE_JOIN;
    window_->bonusCallBack = &GuildMessages::CG_MONEY_TREE_GETBONUS;
    window_->lookCallBack = &GuildMessages::CG_MONEY_TREE_JOIN_MEMBER;
}

void MoneyTreePanel::setInfo(const MoneyTreeRecord& tree) {
    // Stored before show(), because onShow reads tree_.
    tree_ = tree;
    show();
}

void MoneyTreePanel::onShow() {
    window_->setInfo(tree_);
}

void MoneyTreePanel::onClose() {
    window_->rest();
}

void MoneyTreePanel::showJoinList(const std::vector<GuildNameLevelRecord>& joined, int) {
    // A list that comes after the window has closed is dropped.
    if (isOpen())
        window_->openJoinList(joined);
}
