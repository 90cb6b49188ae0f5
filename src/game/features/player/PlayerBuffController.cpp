/*
 * Keeps the list of the player's buffs and hands the whole list to the HUD after each message, so
 * the view never has to work out a difference. Records are shared by reference, and getBuff finds
 * them by id.
 */
#include "game/features/player/PlayerBuffController.h"

#include "game/features/hud/MainHudView.h"
#include "game/features/player/PlayerBuffBar.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

Ref<BuffRecord> PlayerBuffController::getBuff(int id) const {
    const auto found = std::ranges::find_if(buffList_, [id](const Ref<BuffRecord>& buff) { return buff->id == id; });
    return found == buffList_.end() ? nullptr : *found;
}

void PlayerBuffController::setBuffs(const std::vector<Ref<BuffRecord>>& list) {
    buffList_ = list;
    views().mainHud().setBuffList(buffList_);
}

void PlayerBuffController::addBuff(const Ref<BuffRecord>& buff) {
    buffList_.push_back(buff);
    views().mainHud().setBuffList(buffList_);
    // Must follow setBuffList, because PlayerBuffBar::showBuffs puts the row away when it builds
    // it anew.
    views().mainHud().buffBar().show();
}

void PlayerBuffController::removeBuff(int id) {
    // An id that is not held leaves the list as it was. Otherwise getBuff took the record from
    // this very list, so find cannot return end() and erase is valid.
    if (const Ref<BuffRecord> buff = getBuff(id))
        buffList_.erase(std::ranges::find(buffList_, buff));
    views().mainHud().setBuffList(buffList_);
}

void PlayerBuffController::updateBuffText(int id, const std::string& text) {
    if (const Ref<BuffRecord> buff = getBuff(id))
        buff->effectText = text;
    views().mainHud().setBuffList(buffList_);
}
