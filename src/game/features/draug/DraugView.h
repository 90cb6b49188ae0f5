#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/data/PetInfoRecord.h"

#include <vector>

class DraugBagStrip;
class DraugBatchSuccinctWindow;
class DraugEquipBoard;
class DraugSuccinctPanel;
class TabScrollList;

// The window of draugs: a tab for each general, his weapon with the draugs in it, and those that the player carries.
// A draug is refined in a panel over its lower part, or in a window that covers it.
class DraugView : public WindowPanel {
public:
    DraugView();

    void setTabs(const std::vector<Ref<PetInfoRecord>>& pets, int index);
    void updateStoneNum(int count);

    void openSiftPanel(const Ref<ItemInstanceRecord>& draug);
    void openBatchWindow(const Ref<ItemInstanceRecord>& draug);
    bool isRefining() const;
    void refreshRefined(const Ref<ItemInstanceRecord>& draug); // it has changed; it need not be the one that is refined
    void endRefining();                                        // without asking

    void hide() override;

    Callback<void(int index)> selectCallBack; // the player wants to see another general
    Callback<bool()> mayLeaveCallBack;        // whether he can

    const Ref<DraugEquipBoard> board;
    const Ref<DraugBagStrip> strip;
    const Ref<DraugSuccinctPanel> succinctPanel;
    const Ref<DraugBatchSuccinctWindow> batchWindow;

private:
    void onTab();

    const Ref<BaseTextField> stones_;
    const Ref<TabScrollList> tabs_;
    int chosenTab_ = 0;
};
