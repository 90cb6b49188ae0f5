#pragma once
#include "core/mvc/IView.h"
#include "game/data/ShopGoodsRecord.h"

class SingleGoodsBuyDialog;

// Sells what the player lacks in some window, without leading away from there. The window asks the server for the
// goods; the answer opens this dialog. When the dialog has closed, the window counts again:
//
//   ShopMessages::CG_SINGLE_INFO(goodsId);
//   heard.add(NotificationIds::SINGLE_GOODSNUM_CHANGE, {this, &EudemonTalentPanel::showOwned});
class SingleGoodsBuyPanel : public IView {
public:
    ~SingleGoodsBuyPanel() override;

    void offer(const Ref<ShopGoodsRecord>& goods); // the server has answered

    void show() override {} // only `offer` opens it
    void close() override;

private:
    Ref<SingleGoodsBuyDialog> dialog_; // made anew for each offer, so that no tap is for goods that have come since
};
