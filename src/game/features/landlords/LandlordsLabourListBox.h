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

// Those of one list, by LandlordConstants: who can be caught, set free, talked to, drawn from or asked for help. For a
// labourer also his landlord.
class LandlordsLabourListBox : public StyledSprite {
public:
    LandlordsLabourListBox();
    ~LandlordsLabourListBox() override;

    void showPlayers(int listKind, const std::vector<Ref<LandlordPlayerRecord>>& players);
    void showOwner(const LandlordOwnerRecord& owner);
    void clear();
    void tick(); // once a second

    Callback<void()> catchCallBack; // for a free place of a landlord
    Callback<void(const Ref<LandlordPlayerRecord>&)> drawCallBack;

private:
    GridList& listOf(int kind); // made when it is first needed
    Ref<LandlordsRow> makeRow(int kind);
    void showNotice(const std::string& key);

    std::map<int, Ref<GridList>> lists_;
    std::vector<Ref<LandlordsRow>> rows_; // of all lists
    const Ref<LandlordsHelpBox> helpBox_;
    const Ref<LandlordsOwnerCard> owner_;
    const Ref<BaseTextField> notice_;
};
