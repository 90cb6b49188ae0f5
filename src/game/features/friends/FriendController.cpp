/*
 * Keeps a map of players by role id for each group that the friend window can show. Server
 * messages come in through setFriendLists, setScenePlayers and the methods that begin with "on",
 * which change the records and then have the panel draw its list again. The window's items hold
 * references to these same records. Somebody who stands in two lists has two records, though, and
 * a change meant for both must be made twice.
 */
#include "game/features/friends/FriendController.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/utils/StringUtil.h"
#include "game/data/PlayerListRowRecord.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/chat/ChatPartnerRecord.h"
#include "game/features/friends/FriendMessages.h"
#include "game/features/friends/FriendPanel.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

namespace {

constexpr int ONLINE = 1;

void refreshWindow() {
    views().friends.tell(&FriendPanel::refreshList);
}

// The server keeps all lists but the one of players in the same scene.
bool isKept(int group) {
    return group == ChatConfig::FRINEND_LIST || group == ChatConfig::BLACK_LIST || group == ChatConfig::RECENT_LIST;
}

} // namespace

// A group outside the four lists throws from at(), while a player who is not in the list gives
// null. The pointer is only sure to be good while the record stays in its list.
FriendRecord* FriendController::find(int group, const Long64& roleId) const {
    const List& players = list(group);
    const auto found = players.find(roleId);
    return found == players.end() ? nullptr : found->second.get();
}

// Files the record under its own group and replaces one with the same id. The group may be a raw
// byte from the server, so isKept must pass it before it serves as an unchecked array index.
void FriendController::store(const Ref<FriendRecord>& player) {
    if (isKept(player->group))
        lists_[size_t(player->group)][player->roleId] = player;
}

void FriendController::setFriendLists(int limit, const std::vector<Ref<FriendRecord>>& players,
                                      const std::vector<Long64>& recentIds) {
    friendLimit = limit;
    for (const Ref<FriendRecord>& player : players)
        store(player);
    // Recent contacts come as bare ids, so their details are taken from the friend list, which
    // must be filled first. An id that is no friend's, or is in the recent list already, is passed
    // over.
    for (const Long64& roleId : recentIds) {
        const FriendRecord* known = find(ChatConfig::FRINEND_LIST, roleId);
        if (!known || find(ChatConfig::RECENT_LIST, roleId))
            continue;
        // A copy, because setting the group on the shared record would turn the friend's own entry
        // into a recent one.
        const Ref<FriendRecord> recent = make<FriendRecord>(*known);
        recent->group = ChatConfig::RECENT_LIST;
        recent->unread = false;
        store(recent);
    }
    refreshWindow();
}

void FriendController::onFriendAdded(const Ref<FriendRecord>& player) {
    store(player);
    refreshWindow();
}

void FriendController::onFriendRemoved(int group, const Long64& roleId) {
    if (isKept(group))
        lists_[size_t(group)].erase(roleId);
    refreshWindow();
}

void FriendController::onStatusChanged(const Long64& roleId, int group, int status) {
    const auto change = [&](int list) {
        if (FriendRecord* player = find(list, roleId))
            player->status = status;
    };
    // A friend may also stand in the recent list with a second record, so his status is set in
    // both. For a blocked player only the black list is touched.
    if (group != ChatConfig::FRINEND_LIST && group != ChatConfig::BLACK_LIST)
        return;
    change(group);
    if (group == ChatConfig::FRINEND_LIST)
        change(ChatConfig::RECENT_LIST);
    refreshWindow();
}

void FriendController::onPresentDone(const Long64& roleId) {
    if (FriendRecord* player = find(ChatConfig::FRINEND_LIST, roleId))
        player->hasPresent = true;
    refreshWindow();
}

void FriendController::setScenePlayers(const std::vector<Ref<PlayerListRowRecord>>& players) {
    List& near = lists_[ChatConfig::SCENE_LIST];
    // The new rows replace the old ones outright, so whoever is no longer among them disappears.
    near.clear();
    for (const Ref<PlayerListRowRecord>& row : players) {
        // compare is true for equal ids, so this leaves the player himself out.
        if (Long64::compare(row->roleId, controllers().playerProps().playerBrief.roleId))
            continue;
        const auto player = make<FriendRecord>();
        player->roleId = row->roleId;
        player->roleName = ChatConfig::oneLine(row->roleName);
        player->sex = row->sex;
        player->level = row->level;
        player->group = ChatConfig::SCENE_LIST;
        player->status = ONLINE;
        near[player->roleId] = player;
    }
    refreshWindow();
}

void FriendController::addRecentContact(const ChatPartnerRecord& partner) {
    if (find(ChatConfig::RECENT_LIST, partner.roleId))
        return;
    const auto player = make<FriendRecord>();
    player->roleId = partner.roleId;
    player->roleName = partner.name;
    player->level = partner.level;
    player->sex = partner.sex;
    player->group = ChatConfig::RECENT_LIST;
    player->status = ONLINE;
    store(player);
    // Friends and blocked players have records of their own, so the level is copied to those as
    // well.
    for (const int group : {ChatConfig::FRINEND_LIST, ChatConfig::BLACK_LIST})
        if (FriendRecord* known = find(group, partner.roleId))
            known->level = partner.level;
}

void FriendController::search(const std::string& typed) {
    const std::string name = StringUtil::trim(typed);
    if (name.empty())
        return FloatingNotice::showFailTip(ResourceStore::getLang("SearchError1"));
    // A name that is already a friend's is refused here, without asking the server. Apart from the
    // trimmed ends it must match exactly.
    if (std::ranges::any_of(list(ChatConfig::FRINEND_LIST),
                            [&](const auto& entry) { return entry.second->roleName == name; }))
        return FloatingNotice::showFailTip(ResourceStore::getLang("SearchError2"));
    FriendMessages::CG_FRIEND_SEARCH(name);
}

bool FriendController::showFriendNotice(const Long64& roleId) {
    FriendRecord* player = find(ChatConfig::FRINEND_LIST, roleId);
    // Without the right to the friend function nothing is marked, and the caller gets false just
    // as for a stranger.
    if (!player || !controllers().right().rightFlags.get(FunctionRightIds::FRIEND))
        return false;
    player->unread = true;
    if (const FriendPanel* panel = views().friends.ifMade(); panel && panel->isOpen())
        refreshWindow();
    else
        views().mainHud().showFriendNotice(true);
    return true;
}

void FriendController::clearFriendNotice(const Long64& roleId) {
    // Marks are set on records of the friend list only, so no other list needs clearing.
    if (FriendRecord* player = find(ChatConfig::FRINEND_LIST, roleId))
        player->unread = false;
}

bool FriendController::hasUnread() const {
    return std::ranges::any_of(list(ChatConfig::FRINEND_LIST), [](const auto& entry) { return entry.second->unread; });
}

void FriendController::clear() {
    for (List& list : lists_)
        list.clear();
    friendLimit = 0;
}
