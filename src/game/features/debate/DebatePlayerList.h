#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/debate/DebatePlayerRecord.h"
#include "runtime/display/Sprite.h"

#include <vector>

class GridList;

// All players who have chosen one of the two answers. A tap on a name offers to make a friend of that player.
class DebatePlayerList : public Sprite {
public:
    DebatePlayerList();

    void addPlayers(const std::vector<Ref<DebatePlayerRecord>>& players);
    int length() const;
    void clear();

private:
    const Ref<GridList> list_;
};
