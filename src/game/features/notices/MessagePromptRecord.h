#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/base/Ref.h"

#include <string>
#include <vector>

// A letter that says what another player wants from the player, or has done to him.
struct MessagePromptRecord : Object {
    // Values of promptType
    static constexpr int NOTICE = 1;
    static constexpr int FRIEND_REQUEST = 2;
    static constexpr int CONVOY_ESCORT = 3; // somebody asks for an escort for his boat
    static constexpr int CONVOY_ATTACKED = 4;
    static constexpr int GUILD_INVITATION = 7;
    static constexpr int FRIEND_PRESENT = 11;

    std::string content; // rich text
    int iconKind = 0;
    int promptType = 0;
    std::vector<std::string> params; // the ids that the answer needs

    static Ref<MessagePromptRecord> read(ByteReader& body);
};
