#pragma once
#include "game/data/PlayerListRowRecord.h"
#include "game/frame/NotBuilt.h"

class FriendController : public UnbuiltController {
public:
    void setScenePlayers(const std::vector<Ref<PlayerListRowRecord>>&) {
        notBuilt("FriendController::setScenePlayers");
    }
    void search(const std::string& /*name*/) { notBuilt("FriendController::search"); }

    // Who has talked with the player in private.
    void addRecentContact(const Long64&, const std::string& /*headName*/, const std::string& /*name*/, int /*level*/,
                          int /*sex*/) {
        notBuilt("FriendController::addRecentContact");
    }
    // Marks a friend who has written. False when he is none.
    bool showFriendNotice(const Long64&) {
        notBuilt("FriendController::showFriendNotice");
        return false;
    }
    void clearFriendNotice(const Long64&) { notBuilt("FriendController::clearFriendNotice"); }
};
