#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/eudemon/EudemonHuntRecord.h"
#include "game/features/eudemon/EudemonTemplateRecord.h"

#include <optional>

class EudemonExchangeShowCard;
class EudemonHuntGridCell;
class EudemonHuntView;
class EudemonQuickHuntPopup;

// The hunt: the player greets eudemons on a map of 16 places. Each gives him a token, and for enough of them one comes
// along with him.
class EudemonPanel : public WindowView {
public:
    EudemonPanel();
    ~EudemonPanel() override;

    // Opens it too. New tokens fly to their places, and the boards change when the first of them arrives.
    void setHuntInfo(const EudemonHuntRecord& hunt);
    void setHuntLocks(const std::vector<int>& cells);
    void showExchanged(const Ref<EudemonTemplateRecord>& kind); // it comes along with him
    void refreshQuickHunt();                                    // the controller has other choices
    void clear() override;

private:
    void onShow() override;
    void onClose() override;
    void onPropChanged();
    void apply(const EudemonHuntRecord& hunt);
    void onArrived(int cell); // a token

    void askForBatch();
    void openQuickHunt();
    void askToLock(int cell, int gold);
    void askToExchange();
    void askToExchangeAll();
    void askToExchangeCell(EudemonHuntGridCell& cell);

    const Ref<EudemonHuntView> window_;
    const Ref<EudemonExchangeShowCard> card_;
    const Ref<EudemonQuickHuntPopup> quickHunt_;
    std::optional<EudemonHuntRecord> coming_; // shows when a token has arrived
    bool isFirst_ = true;                     // the next state is the first one: nothing in it is new
};
