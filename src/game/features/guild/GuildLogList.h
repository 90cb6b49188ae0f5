#pragma once
#include "runtime/display/Sprite.h"

#include <vector>

class GridList;
struct GuildLogRecord;

// What has happened in the guild, and how long ago.
class GuildLogList : public Sprite {
public:
    GuildLogList();

    void updateLog(const std::vector<Ref<GuildLogRecord>>& logs);

private:
    const Ref<GridList> logs_;
};
