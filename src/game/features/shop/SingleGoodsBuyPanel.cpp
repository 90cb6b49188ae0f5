/*
 * Keeps at most one purchase dialog on the stage: each offer hides the former dialog before it
 * makes and shows a new one.
 */
#include "game/features/shop/SingleGoodsBuyPanel.h"

#include "game/features/shop/SingleGoodsBuyDialog.h"

SingleGoodsBuyPanel::~SingleGoodsBuyPanel() = default;

void SingleGoodsBuyPanel::offer(const Ref<ShopGoodsRecord>& goods) {
    close();
    dialog_ = make<SingleGoodsBuyDialog>(goods);
    dialog_->show();
}

void SingleGoodsBuyPanel::close() {
    if (dialog_)
        dialog_->hide();
}
