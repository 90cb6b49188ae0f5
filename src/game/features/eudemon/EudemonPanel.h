#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/eudemon/EudemonHuntRecord.h"
#include "game/features/eudemon/EudemonTemplateRecord.h"
#include "game/widgets/PriceQuestion.h"

#include <optional>

class EudemonExchangeShowCard;
class EudemonHuntView;
class EudemonQuickHuntPopup;

// The hunt: the player greets eudemons on a map of 16 places. Each of them gives the player a token, and for enough
// tokens an eudemon comes along.
class EudemonPanel : public WindowView {
public:
    EudemonPanel();
    ~EudemonPanel() override;

    void open(const EudemonHuntRecord& hunt);
    // New tokens fly to their places, and the boards change when the first of them arrives.
    void setHuntInfo(const EudemonHuntRecord& hunt);
    void setHuntLocks(const std::vector<int>& cells);
    void showExchanged(const Ref<EudemonTemplateRecord>& kind); // an eudemon comes along with the player
    void refreshQuickHunt();                                    // the server has told how long a quick hunt can be

private:
    void onShow() override;
    void onClose() override;
    void onPropChanged();
    void apply(const EudemonHuntRecord& hunt);
    void onArrived(int cell); // a token has flown to this cell
    void openQuickHunt();

    // What the player can pay for.
    void greet();
    Offer closedWay(int cell) const;
    Offer invitation() const;
    Offer soulsForAll() const;
    Offer soulsFor(int cell) const;
    void askFor(int cell, Offer (EudemonPanel::*offer)(int cell) const);

    const Ref<EudemonHuntView> window_;
    const Ref<EudemonExchangeShowCard> card_;
    const Ref<EudemonQuickHuntPopup> quickHunt_;
    std::optional<EudemonHuntRecord> coming_; // what the boards show when a token has arrived
};
