#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/eudemon/hunt/EudemonFragmentBoard.h"
#include "game/features/eudemon/hunt/EudemonHuntMap.h"

class MoneyAmountText;
class PropertyMap;

// The window of the hunt: on the left are the tokens that the player has, on the right is the map where others are
// found.
class EudemonHuntView : public WindowPanel {
public:
    EudemonHuntView();

    void setHuntInfo(const EudemonHuntRecord& hunt);
    void updateProps(const PropertyMap& player); // the player's souls, and whether the VIP level allows to lock ways
    void applyAllRights();                       // the quick hunt needs one
    void clear() { map->clear(); }
    // A token goes from the map to its place on the left.
    void flyFragment(int cell, double delay, const Callback<void()>& arrived);

    const Ref<EudemonFragmentBoard> fragments = make<EudemonFragmentBoard>();
    const Ref<EudemonHuntMap> map = make<EudemonHuntMap>();

    // The buttons below the map.
    Callback<void()> huntCallBack;
    Callback<void()> batchCallBack;
    Callback<void()> quickCallBack;

private:
    void addSouls();

    std::array<Ref<BaseTextField>, 3> souls_; // jing, qi, shen
    const Ref<MoneyAmountText> price_;
    Ref<Button> huntButton_, quickButton_, batchButton_;
};
