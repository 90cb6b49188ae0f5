#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/base/Ref.h"

#include <string>
#include <vector>

// A letter: another player asks the player for something, or has done something to him.
struct MessagePromptRecord : Object {
    // Kinds
    static constexpr int NOTICE = 1;
    static constexpr int FRIEND_REQUEST = 2;
    static constexpr int CONVOY_ESCORT = 3; // to protect somebody's boat
    static constexpr int CONVOY_ATTACKED = 4;
    static constexpr int GUILD_INVITATION = 7;
    static constexpr int FRIEND_PRESENT = 11;

    std::string content; // rich text
    int iconKind = 0;
    int promptType = 0;
    std::vector<std::string> params; // ids, for the answer

    static Ref<MessagePromptRecord> read(ByteReader& body);
};
