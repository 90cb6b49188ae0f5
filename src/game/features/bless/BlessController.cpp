/*
 * Keeps which item serves as incense and the latest news, and passes the server's word on gifts,
 * news and results to the shrine's view.
 */
#include "game/features/bless/BlessController.h"

#include "game/features/bless/BlessMapView.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

int BlessController::incenseCount() const {
    return controllers().item().getItemCount(blessItemId_);
}

void BlessController::setBlessInfo(int incenseId, const BlessGifts& gifts) {
    blessItemId_ = incenseId;
    views().bless.tell(&BlessMapView::setGifts, gifts);
}

void BlessController::setBlessNotice(const std::vector<std::string>& lines) {
    // Kept here as well, because BlessMapView reads it in its constructor and may be built after
    // the news came.
    notice = lines;
    views().bless.tell(&BlessMapView::showNotice, lines);
}

void BlessController::setBlessResult(int kind, const std::vector<BlessBonusItemRecord>& items) {
    views().bless.tell(&BlessMapView::showBlessResult, kind, items);
}

void BlessController::clear() {
    blessItemId_ = 0;
    notice.clear();
}
