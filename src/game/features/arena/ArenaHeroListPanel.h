#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/arena/ArenaRecords.h"

#include <vector>

class ArenaHeroListPopup;

// The best players of the arena. Any tap closes it; whoever is held can be looked at, or becomes a friend.
class ArenaHeroListPanel : public WindowView {
public:
    ArenaHeroListPanel();

    void update(const std::vector<ArenaOpponentRecord>& players); // opens it

    void clear() override;

private:
    void onMenuChoice(const Long64& playerId, int choice);

    const Ref<ArenaHeroListPopup> window_;
};
