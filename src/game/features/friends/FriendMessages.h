#pragma once
#include "core/data/Long64.h"

#include <string>

// A group is one of the lists of players in ChatConfig. The order of the arguments is that of the messages.
struct FriendMessages {
    static void CG_FRIEND_ADD(const Long64& roleId, int group);
    static void CG_FRIEND_DEL(int group, const Long64& roleId);
    static void CG_FRIEND_SEARCH(const std::string& name);
    static void CG_FRIEND_PRESENT(const Long64& roleId); // gives a friend today's gift
};
