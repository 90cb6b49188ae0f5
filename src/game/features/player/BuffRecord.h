#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/base/Ref.h"

// A buff: something that strengthens the player for a while.
struct BuffRecord : Object {
    int id = 0;
    std::string name;
    int iconId = 0;
    std::string desc;
    std::string effectText; // what the buff does now

    static Ref<BuffRecord> read(ByteReader& body);
};
