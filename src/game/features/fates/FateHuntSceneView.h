#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/features/fates/FateRecords.h"
#include "game/features/fates/FateSlotCard.h"
#include "runtime/display/Shape.h"

#include <vector>

class Button;
class FateHunterHead;
class FateSlotNumberBadge;
class ScrollList;
class SkinBitmap;

// The scene of the hunt: the stars over the tower, the five masters at its foot, and between them the hunted fates.
class FateHuntSceneView : public SceneBackground {
public:
    static constexpr int MAX = 5; // masters
    static constexpr int MOST_CARDS = 20;

    FateHuntSceneView();

    // ---- The masters

    void setHunters(const std::vector<FateHunterRecord>& hunters, int callPrice, int mostCalls);
    void setHunterState(int mask); // a bit for each master who is here
    void setCallTimes(int made);   // how often the player has called a master today
    int callsLeft() const { return maxCallTimes_ - curCallTimes_; }
    int callPrice() const { return callPrice_; }
    void showFateGot(const FateRecord& fate);

    // ---- The hunted fates

    void fill(const std::vector<Ref<ItemInstanceRecord>>& fates); // replaces all that lay there
    void addHuntedCard(const Ref<ItemInstanceRecord>& fate);
    void removeHuntedCard(int slot); // the fate has been picked up or sold
    bool hasMoreThanGray() const;    // a fate lies there that is good for more than its price

    void setDebrisCount(int count);
    void applyRights(); // shows the buttons that the player may use already

    void show() override;
    void clear() override;

    // ---- What the player does

    Callback<void(int hunterIndex)> huntCallBack;
    Callback<void(FateSlotCard&)> cardCallBack;
    Callback<void()> closeCallBack, bagCallBack, autoHuntCallBack, pickAllCallBack, sellAllCallBack, callCallBack,
        exchangeCallBack;

private:
    Ref<Button> addAction(const std::string& skin, const Callback<void()> FateHuntSceneView::*tapped,
                          const std::string& pressed = "", const std::string& label = "");
    void addButtons(double bandHeight);
    void addHeads(double bandHeight);
    void offerTargets();
    void updateCallButton();
    void floatText(const std::string& html, const DisplayObject& from, Point place);
    void layoutCards();
    void forgetCards();
    void pickUp(const Ref<FateSlotCard>& card);
    void fly(Point from, const DisplayObject& button);

    std::vector<Ref<FateHunterHead>> huntList_;
    std::vector<Ref<FateSlotCard>> fateSlotList_; // in the order in which they lie
    int leaving_ = 0;                             // cards that have been picked up and are still seen
    int callPrice_ = 0;
    int maxCallTimes_ = 0;
    int curCallTimes_ = 0;

    Ref<Button> bagButton_, discoverButton_, pickButton_, sellButton_, luanButton_, debrisButton_;
    const Ref<FateSlotNumberBadge> noticeLuan_;
    const Ref<BaseTextField> debrisText_;
    const Ref<SkinBitmap> cardBg_; // the band behind the cards, hidden when there are none
    Ref<ScrollList> cardList_;
    const Ref<Shape> endOfCards_ = make<Shape>(); // some room behind the last card
};
