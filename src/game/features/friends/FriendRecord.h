#pragma once
#include "core/data/Long64.h"
#include "runtime/base/Ref.h"

#include <string>

// Another player in one of the player's lists. Somebody who stands in several lists has a record in each.
struct FriendRecord : Object {
    Long64 roleId;
    std::string roleName;
    int status = 0; // 0: the player is not in the game now
    int level = 0;
    int sex = 0;
    int group = 0;           // the list, by its number in ChatConfig
    bool hasPresent = false; // the friend has got today's gift from the player
    bool unread = false;     // the friend has written, and the player has not looked yet
};
