#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/arena/ArenaRecords.h"

#include <vector>

class ArenaHeroListPopup;

// The ranking of the arena, which opens when the server has sent it. Any tap closes it. Holding a player opens a menu,
// to look at his generals or to make him a friend.
class ArenaHeroListPanel : public WindowView {
public:
    ArenaHeroListPanel();

    // Opens the window, if the player is still in the arena.
    void update(const std::vector<ArenaOpponentRecord>& players);

private:
    void onMenuChoice(const Long64& playerId, int choice);

    const Ref<ArenaHeroListPopup> window_;
};
