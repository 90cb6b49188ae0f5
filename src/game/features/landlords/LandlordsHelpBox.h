#pragma once
#include "core/data/Long64.h"
#include "runtime/display/Sprite.h"

#include <vector>

class Button;
class GridList;
struct LandlordPlayerRecord;

// The members of the guild whom a labourer can ask for help. He chooses one, and a button asks.
class LandlordsHelpBox : public Sprite {
public:
    LandlordsHelpBox();

    // Whoever has been chosen stays chosen, if the new list has him too.
    void setPlayers(const std::vector<Ref<LandlordPlayerRecord>>& players);

private:
    void choose(const Long64& roleId);
    void callForHelp();

    const Ref<GridList> list_;
    const Ref<Button> askBtn_;
    Long64 selectedRoleId_;
};
