#pragma once
#include "runtime/base/Bytes.h"

#include <string>

// A role that the server knows of this player.
struct LoginRoleRecord {
    int id = 0;
    int sex = 0;
    std::string head;
    int value = 0; // the client does not use this number and the two texts
    std::string text1;
    std::string text2;

    static LoginRoleRecord read(ByteReader& body);
};
