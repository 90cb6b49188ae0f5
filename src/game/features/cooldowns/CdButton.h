#pragma once
#include "core/ui/core/Button.h"
#include "core/ui/core/ButtonLook.h"
#include "game/features/cooldowns/CdQueueTypes.h"
#include "game/features/cooldowns/CdRecord.h"

// A button for something after which the player has to wait. Meanwhile it shows the time that is left, and a tap offers
// to end the wait for gold.
//
//   sweep_ = make<CdButton>("stageItem_swap", CdQueueTypes::RAIDS);
//   sweep_->clickCallBack = ...      // as of any button: only while there is nothing to wait for
//
// The window calls `updateCd` when it opens, and when the server tells of the queue.
class CdButton : public Button {
public:
    // The label's key, and one of CdQueueTypes.
    CdButton(const std::string& key, int type, const ButtonLook& look = ButtonLook::MAIN);

    void updateCd();
    void setPointless(bool pointless); // the button is good for nothing now but to end a wait
    void onClick() override;

private:
    Ref<CdRecord> wait() const; // nothing when one of the queues is free
    void tick(int now);

    const std::string key_;
    const int type_;
    int lastTime_ = 0;
    bool isPointless_ = false;
};
