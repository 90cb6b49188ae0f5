#pragma once
#include "core/ui/datagrid/DataGridRowBase.h"

#include <string>

// An entry of the guild's log, or of the log of its incense.
struct GuildLogRecord : DataGridRowBase {
    std::string content; // may hold links, as a line of the chat does
    int time = 0;        // in the server's seconds
};
