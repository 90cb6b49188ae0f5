/*
 * Connects the ranking window to its view: new rankings go in, and the window's close callback
 * ends in close.
 */
#include "game/features/debate/DebateWencaiRankPanel.h"

#include "game/features/debate/DebateWencaiRankPopup.h"

DebateWencaiRankPanel::DebateWencaiRankPanel() : window_(own<DebateWencaiRankPopup>()) {
    window_->closeCallBack = {this, &DebateWencaiRankPanel::close};
}

void DebateWencaiRankPanel::setRankList(const std::vector<GiftRankRecord>& players) {
    window_->setPlayers(players);
}
