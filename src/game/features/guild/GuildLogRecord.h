#pragma once
#include "core/ui/datagrid/DataGridRowBase.h"

#include <string>

// What has happened in the guild, or who has offered incense.
struct GuildLogRecord : DataGridRowBase {
    std::string content; // may hold links, as a line of the chat
    int time = 0;        // in the server's seconds
};
