#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/shop/MysteryShopRecord.h"
#include "runtime/time/Timer.h"

#include <array>

class MysteryShopGoodsCell;
class ScrollList;

// On the left are the six cards, and when new goods come; on the right stands what other players have found.
class MysteryShopWindow : public WindowPanel {
public:
    MysteryShopWindow();
    ~MysteryShopWindow() override;

    void setRefreshTime(int time); // counts down to it; in seconds of the server's clock
    void stopCountdown();
    void setGoods(const std::vector<Ref<ShopGoodsRecord>>& goods);
    void setGoodsState(const MysteryShopRecord& shop);
    void setRecords(const std::vector<std::string>& lines);
    void setCanFresh(bool can);

    Callback<void(int card)> buyCallBack;
    Callback<void()> freshCallBack;
    Callback<void()> backCallBack;   // the player wants to see the bag
    Callback<void()> endingCallBack; // other goods may lie on the cards already, or will in a moment
    Callback<void()> endedCallBack;  // new goods are due, and the server has sent none

private:
    Ref<Sprite> addArea(const std::string& frame, const std::vector<std::string>& lines);
    void showTimeLeft();
    void tickCountdown();
    bool hasEnded() const;
    void onCard(int card);

    std::array<Ref<MysteryShopGoodsCell>, MysteryShopRecord::CARDS> cells_;
    int current_ = -1; // the card that was tapped last
    Ref<Button> freshButton_;
    const Ref<BaseTextField> countdown_;
    Ref<ScrollList> records_;
    int refreshTime_ = 0;
    Timer timer_;
};
