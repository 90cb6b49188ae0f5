#pragma once
#include "core/data/Long64.h"
#include "runtime/display/Sprite.h"

#include <vector>

class GridList;
struct LandlordPlayerRecord;

// The members of the guild whom a labourer can ask for help. One is chosen, and a button asks.
class LandlordsHelpBox : public Sprite {
public:
    LandlordsHelpBox();

    // The chosen one stays so while he is among them.
    void setPlayers(const std::vector<Ref<LandlordPlayerRecord>>& players);

private:
    const Ref<GridList> list_;
    Long64 selectedRoleId_;
};
