#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/kits/KitsRecord.h"

#include <array>

class GridList;
class KitsAwardCell;

// The bonus bags are on the left; on the right are the task of the chosen bag, its items, and the button that claims
// them.
class KitsView : public WindowPanel {
public:
    KitsView();

    void setKitsList(const std::vector<Ref<KitsRecord>>& kits); // chooses the newest, unless another one is chosen
    void forgetChoice();
    void setAwardBtnState(int status);

    Callback<void()> getAward;

private:
    void addHeading(const std::string& key, double y);
    void showKit(const KitsRecord& kit);
    void showAwards(const std::vector<Ref<ItemInstanceRecord>>& awards);

    const Ref<GridList> kitsList_;
    const Ref<BaseTextField> missionDesc_;
    std::array<Ref<KitsAwardCell>, 3> awards_;
    Ref<Button> awardBtn_;
};
