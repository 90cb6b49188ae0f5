#pragma once
#include "core/ui/core/StyledSprite.h"

#include <map>
#include <vector>

class BaseTextField;
class GridList;
class LandlordsHelpBox;
class LandlordsOwnerCard;
class LandlordsRow;
struct LandlordOwnerRecord;
struct LandlordPlayerRecord;

// Shows one of the lists of LandlordConstants: the players who can be caught, set free, talked to, drawn from or asked
// for help. A labourer sees his landlord here as well.
class LandlordsLabourListBox : public StyledSprite {
public:
    LandlordsLabourListBox();
    ~LandlordsLabourListBox() override;

    void showPlayers(int listKind, const std::vector<Ref<LandlordPlayerRecord>>& players);
    void showOwner(const LandlordOwnerRecord& owner);
    void clear();
    void tick(); // once a second: writes the countdowns

    Callback<void()> catchCallBack;                                // the button of a free place
    Callback<void(const Ref<LandlordPlayerRecord>&)> drawCallBack; // the player wants the harvest of that labourer

private:
    GridList& listOf(int kind); // makes the list when it is first needed
    Ref<LandlordsRow> makeRow(int kind);
    void showNotice(const std::string& key);

    std::map<int, Ref<GridList>> lists_;
    std::vector<Ref<LandlordsRow>> rows_; // of all lists
    const Ref<LandlordsHelpBox> helpBox_;
    const Ref<LandlordsOwnerCard> owner_;
    const Ref<BaseTextField> notice_;
};
