#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/kits/KitsRecord.h"

#include <array>

class GridList;
class KitsAwardCell;

// The bonus bags on the left; on the right the task of the chosen one, what it brings, and the button that claims it.
class KitsView : public WindowPanel {
public:
    KitsView();

    void setKitsList(const std::vector<Ref<KitsRecord>>& kits); // the newest is chosen, unless another one is
    void forgetChoice();
    void setAwardBtnState(int status);
    void clear(); // for the next player

    Callback<void()> getAward;

private:
    void addHeading(const std::string& key, double y);
    void showKit(const KitsRecord& kit);
    void showAwards(const std::vector<Ref<ItemInstanceRecord>>& awards);

    const Ref<GridList> kitsList_;
    const Ref<BaseTextField> missionDesc_;
    std::array<Ref<KitsAwardCell>, 3> awards_;
    const Ref<Button> awardBtn_;
};
