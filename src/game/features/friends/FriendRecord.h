#pragma once
#include "core/data/Long64.h"
#include "runtime/base/Ref.h"

#include <string>

// Another player in one of the player's lists. Who stands in several of them has a record in each.
struct FriendRecord : Object {
    Long64 roleId;
    std::string roleName;
    int status = 0; // 0: he is not in the game
    int level = 0;
    int sex = 0;
    int group = 0;           // the list, one of ChatConfig's
    bool hasPresent = false; // the player has given him today's
    bool unread = false;     // he has written, and the player has not looked yet
};
