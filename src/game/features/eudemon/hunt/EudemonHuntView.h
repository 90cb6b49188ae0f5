#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/eudemon/hunt/EudemonFragmentBoard.h"
#include "game/features/eudemon/hunt/EudemonHuntMap.h"

class MoneyAmountText;
class PropertyMap;

// The window of the hunt: what the player has found on the left, and on the right the map where he looks for more.
class EudemonHuntView : public WindowPanel {
public:
    EudemonHuntView();

    void setHuntInfo(const EudemonHuntRecord& hunt);
    void updateProps(const PropertyMap& player); // souls, and whether he may lock ways
    void applyAllRights();                       // the quick hunt has one
    void clear() { map->clear(); }
    // A token goes from the map to its place on the left.
    void flyFragment(int cell, double delay, const Callback<void()>& arrived);

    const Ref<EudemonFragmentBoard> fragments = make<EudemonFragmentBoard>();
    const Ref<EudemonHuntMap> map = make<EudemonHuntMap>();
    Callback<void()> huntCallBack; // these three are the buttons below the map
    Callback<void()> batchCallBack;
    Callback<void()> quickCallBack;

private:
    void addSouls();
    Ref<Button> huntButton(const std::string& name, int skin, const Callback<void()> EudemonHuntView::*tapped);

    std::array<Ref<BaseTextField>, 3> souls_; // jing, qi, shen
    const Ref<MoneyAmountText> price_;
    const Ref<Button> huntButton_;
    const Ref<Button> quickButton_;
    const Ref<Button> batchButton_;
};
