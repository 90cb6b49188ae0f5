#pragma once
#include "core/ui/core/Button.h"
#include "game/features/cooldowns/CdQueueTypes.h"
#include "game/features/cooldowns/CdRecord.h"

// A button for something after which the player has to wait. Meanwhile it shows the time that is left, and a tap offers
// to end the wait for gold.
//
//   sweep_ = make<CdButton>("stageItem_swap", CdQueueTypes::RAIDS);
//   sweep_->clickCallBack = ...      // as of any button: only while there is nothing to wait for
//
// Whoever shows it calls `updateCd` when its window opens, and when the server tells of the queue.
class CdButton : public Button {
public:
    // The label's key, and one of CdQueueTypes.
    CdButton(const std::string& key, int type, const std::string& up = "component_btn_up1",
             const std::string& down = "component_btn_down1");

    void updateCd();
    void setPointless(bool pointless); // there is nothing to do with it but to end a wait
    void onClick() override;

private:
    Ref<CdRecord> wait() const; // nothing when one of the queues is free
    void tick(int now);

    const std::string key_;
    const int type_;
    int lastTime_ = 0;
    bool isPointless_ = false;
};
