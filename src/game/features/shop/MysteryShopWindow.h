#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/shop/MysteryShopRecord.h"
#include "runtime/time/Timer.h"

#include <array>

class MysteryShopGoodsCell;
class ScrollList;

class MysteryShopWindow : public WindowPanel {
public:
    MysteryShopWindow();
    ~MysteryShopWindow() override;

    void setRefreshTime(int time); // seconds of the server; counts down to it
    void stopCountdown();
    void setGoods(const std::vector<Ref<ShopGoodsRecord>>& goods);
    void setGoodsState(const MysteryShopRecord& shop);
    void setRecords(const std::vector<std::string>& lines);
    void setCanFresh(bool can);

    Callback<void(int card)> buyCallBack;
    Callback<void()> freshCallBack;
    Callback<void()> backCallBack;  // to the bag
    Callback<void()> endedCallBack; // the time of these goods is over

private:
    Ref<Sprite> addArea(const std::string& frame, const std::vector<std::string>& lines);
    static Ref<Button> addButton(Sprite& area, const std::string& key, const std::string& styleName,
                                 const Callback<void()>& tapped);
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
