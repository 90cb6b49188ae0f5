#pragma once
#include "core/mvc/IView.h"
#include "game/data/ShopGoodsRecord.h"

class SingleGoodsBuyDialog;

// Sells the player what he lacks in some window, without leading him away from there. The window asks the server for
// the goods, which opens this, and counts again when it has closed:
//
//   ShopMessages::CG_SINGLE_INFO(goodsId);
//   heard.add(NotificationIds::SINGLE_GOODSNUM_CHANGE, {this, &EudemonTalentPanel::showOwned});
class SingleGoodsBuyPanel : public IView {
public:
    ~SingleGoodsBuyPanel() override;

    void offer(const Ref<ShopGoodsRecord>& goods); // the server has answered

    void show() override {} // there must be goods
    void close() override;
    void clear() override;

private:
    Ref<SingleGoodsBuyDialog> dialog_; // a new one for each offer, so that no tap on one buys another
};
