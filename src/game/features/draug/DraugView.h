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

// The window of draugs: a tab for each general, his weapon with the draugs in it, and the draugs that the player
// carries. A draug is refined in a panel over the lower part of the window, or in a second window on top.
class DraugView : public WindowPanel {
public:
    DraugView();

    void setTabs(const std::vector<Ref<PetInfoRecord>>& pets, int index);
    void updateStoneNum(int count);

    void openSiftPanel(const Ref<ItemInstanceRecord>& draug);
    void openBatchWindow(const Ref<ItemInstanceRecord>& draug);
    bool isRefining() const;
    void refreshRefined(const Ref<ItemInstanceRecord>& draug); // any draug that has changed
    void endRefining();                                        // closes the panel or window without a question

    void hide() override;

    Callback<void(int index)> selectCallBack; // the player chooses another general
    Callback<bool()> mayLeaveCallBack;        // whether the player may do so now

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
