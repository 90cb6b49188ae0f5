#pragma once
#include "core/mvc/IView.h"
#include "core/mvc/Subscriptions.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/features/fates/FateRecords.h"
#include "runtime/time/Tween.h"

class FateHuntSceneView;
class FateSlotCard;

// Where fates come from: the player pays one of the masters who are here, and a fate falls to the ground. A good one
// may bring the next master along. The server decides all of it.
class FateHuntMapView : public IView {
public:
    FateHuntMapView();
    ~FateHuntMapView() override;

    void show() override;
    void close() override;
    void clear() override;

    // ---- What the server says. It may do so at any time; what the scene does not show, it shows when it opens.

    void setHunters(const std::vector<FateHunterRecord>& hunters, int callPrice, int mostCalls);
    void setHunterState(int mask);
    void showFateGot(const std::vector<FateRecord>& fates); // several come one after the other
    void updateCell(int slot, const Ref<ItemInstanceRecord>& fate);
    void refreshProps(); // the debris of fates

private:
    void start();
    void showNotice();
    void refreshCallTimes();
    void hunt(int hunterIndex);
    void onCardTapped(FateSlotCard& card);
    void openBag();
    void askToCall();

    const Ref<FateHuntSceneView> scene_;
    bool hasStarted_ = false;
    Subscriptions heard_; // until the scene is gone
    std::vector<FateRecord> notices_;
    Tween nextNotice_;
};
