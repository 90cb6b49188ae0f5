#pragma once
#include "game/boot/IPlatform.h"

#include <string>

// What the client knows of one operator.
struct PlatformChannel {
    const char* code; // as the start-up settings name the operator
    int id;
    Ref<IPlatform> (*make)();
};

// All operators that have a platform of their own.
struct PlatformChannelRegistry {
    static const PlatformChannel* find(const std::string& code);
    static int getPlatformID(const std::string& code); // 0 for an unknown one

    // What an operator may want to know.
    static constexpr int FIRST_INSTALL = 0;
    static constexpr int FIRST_REGISTER = 1;
    static constexpr int ARRIVE_LEVEL = 3;
};
