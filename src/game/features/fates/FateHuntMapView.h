#pragma once
#include "core/mvc/IView.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/features/fates/FateRecords.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/time/Tween.h"

class FateHuntSceneView;
class FateSlotCard;

// Opens the scene in which fates are hunted. The player pays one of the masters who are here, and a fate falls to the
// ground; a good fate may bring the next master along. The server decides all of it.
class FateHuntMapView : public IView {
public:
    FateHuntMapView();
    ~FateHuntMapView() override;

    void show() override;
    void close() override;

    // ---- What the server says, also while the scene is closed. The scene shows it as soon as it opens.

    void setHunters(const std::vector<FateHunterRecord>& hunters, int callPrice, int mostCalls);
    void setHunterState(int mask);
    void showFateGot(const std::vector<FateRecord>& fates); // several notices come one after the other
    void updateCell(int slot, const Ref<ItemInstanceRecord>& fate);
    void refreshProps(); // the player has another amount of star debris

private:
    void start();
    void showNotice();
    void refreshCallTimes();
    void hunt(int hunterIndex);
    void onCardTapped(FateSlotCard& card);
    void openBag();
    void askToCall();
    Offer call() const;
    void sellAll();

    const Ref<FateHuntSceneView> scene_;
    bool knowsHunters_ = false;
    std::vector<FateRecord> notices_;
    Tween nextNotice_;
};
