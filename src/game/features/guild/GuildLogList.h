#pragma once
#include "runtime/display/Sprite.h"

#include <vector>

class GridList;
struct GuildLogRecord;

// The guild's log: what has happened, and how long ago.
class GuildLogList : public Sprite {
public:
    GuildLogList();

    void updateLog(const std::vector<Ref<GuildLogRecord>>& logs);

private:
    const Ref<GridList> logs_;
};
