#include "game/features/eudemon/EudemonPanel.h"

#include "core/config/NotificationIds.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/DisplayUtil.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/eudemon/EudemonConstants.h"
#include "game/features/eudemon/EudemonController.h"
#include "game/features/eudemon/EudemonMessages.h"
#include "game/features/eudemon/hunt/EudemonExchangeShowCard.h"
#include "game/features/eudemon/hunt/EudemonHuntView.h"
#include "game/features/eudemon/hunt/EudemonQuickHuntPopup.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/base/Numbers.h"

using Constants = EudemonConstants;
using Keys = GamePropertyKeys;

namespace {

constexpr double FIRST_FLIGHT = 0.05; // seconds until it leaves, and at most so many more for each one
constexpr double NEXT_FLIGHT = 0.2;

EudemonController& eudemons() {
    return controllers().eudemon();
}

size_t anyOf(const std::vector<int>& cells) {
    return size_t(randomInt(0, int(cells.size()) - 1));
}

} // namespace

EudemonPanel::EudemonPanel()
    : window_(own<EudemonHuntView>()), card_(make<EudemonExchangeShowCard>()),
      quickHunt_(make<EudemonQuickHuntPopup>()) {
    const Callback<void()> hunt = [] { EudemonMessages::CG_EUDEMON_HUNT(Constants::SINGLE_YOULI); };
    window_->huntCallBack = hunt;
    window_->map->huntCallBack = hunt;
    window_->map->lockCallBack = {this, &EudemonPanel::askToLock};
    window_->batchCallBack = {this, &EudemonPanel::askForBatch};
    window_->quickCallBack = {this, &EudemonPanel::openQuickHunt};
    window_->fragments->exchangeCallBack = {this, &EudemonPanel::askToExchange};
    window_->fragments->exchangeHunCallBack = {this, &EudemonPanel::askToExchangeAll};
    window_->fragments->cellCallBack = {this, &EudemonPanel::askToExchangeCell};
    quickHunt_->startCallBack = [](int choice) { eudemons().quickHunt(choice); };
}

EudemonPanel::~EudemonPanel() = default;

void EudemonPanel::onShow() {
    heard.add(NotificationIds::PROP_CHANGE, {this, &EudemonPanel::onPropChanged});
    heard.add(NotificationIds::RIGHT_UPDATE, {window_, &EudemonHuntView::applyAllRights});
    window_->applyAllRights();
    window_->updateProps(controllers().playerProps().playerPropMap);
}

void EudemonPanel::onClose() {
    if (coming_)
        apply(*coming_);
    window_->clear();
    card_->hide();
    quickHunt_->hide();
}

void EudemonPanel::clear() {
    isFirst_ = true;
}

void EudemonPanel::onPropChanged() {
    const PlayerPropertyController& props = controllers().playerProps();
    for (const int key :
         {Keys::EUDEMON_GREEN_SPRIT, Keys::EUDEMON_BLUD_SPRIT, Keys::EUDEMON_PURPLE_SPRIT, Keys::COIN, Keys::YUANBAO})
        if (props.hasChanged(key))
            return window_->updateProps(props.playerPropMap);
}

// ---- What the server says

void EudemonPanel::setHuntInfo(const EudemonHuntRecord& hunt) {
    if (!isOpen())
        show();
    std::vector<int> risen = window_->fragments->risenCells(hunt.counts);
    if (std::exchange(isFirst_, false) || hunt.isQuick || risen.empty())
        return apply(hunt);
    coming_ = hunt;
    if (risen.size() > 2)
        for (size_t i = 0; i < risen.size() / 2; ++i)
            std::swap(risen[anyOf(risen)], risen[anyOf(risen)]);
    double delay = FIRST_FLIGHT;
    for (const int cell : risen) {
        delay += randomReal() * NEXT_FLIGHT;
        window_->flyFragment(cell, delay, {this, [this, cell] { onArrived(cell); }});
    }
}

void EudemonPanel::onArrived(int cell) {
    if (!isOpen())
        return;
    window_->fragments->playFragmentBomb(cell);
    if (coming_)
        apply(*coming_);
}

void EudemonPanel::apply(const EudemonHuntRecord& hunt) {
    window_->setHuntInfo(hunt);
    coming_.reset();
}

void EudemonPanel::setHuntLocks(const std::vector<int>& cells) {
    window_->map->setHuntLocks(cells);
}

void EudemonPanel::showExchanged(const Ref<EudemonTemplateRecord>& kind) {
    if (!isOpen())
        return; // he finds it at home
    card_->setData(*kind);
    card_->setPosition((StageLayers::WIN_WIDTH_MIN - card_->width()) / 2,
                       (StageLayers::WIN_HEIGHT_MIN - card_->height()) / 2);
    DisplayUtil::bringToFront(window_, card_);
}

void EudemonPanel::refreshQuickHunt() {
    quickHunt_->setData(eudemons().quickHuntTimes);
}

// ---- What the player does

void EudemonPanel::askForBatch() {
    PriceQuestion::ask(
        *window_, ResourceStore::getLang("EudemonPanel_batchYouAlert"),
        [] { EudemonMessages::CG_EUDEMON_HUNT(Constants::BATCH_YOULI); }, LocalSettingKeys::BATCH_YOULI);
}

void EudemonPanel::openQuickHunt() {
    if (eudemons().quickHuntTimes.empty())
        EudemonMessages::CG_EUDEMON_QUICK_HUNT_OPEN(); // the answer fills it
    else
        refreshQuickHunt();
    quickHunt_->show();
}

void EudemonPanel::askToLock(int cell, int gold) {
    PriceQuestion::ask(*window_, ResourceStore::getLang("EudemonPanel_lockGridPayYuan", {gold}),
                       [cell] { EudemonMessages::CG_EUDEMON_HUNT_LOCK(cell); });
}

void EudemonPanel::askToExchange() {
    PriceQuestion::ask(*window_, ResourceStore::getLang("EudemonPanel_exchangeEudemonAlert"),
                       &EudemonMessages::CG_EUDEMON_EXCHANGE);
}

void EudemonPanel::askToExchangeAll() {
    PriceQuestion::ask(*window_, ResourceStore::getLang("EudemonPanel_exchangeHunAlert"),
                       &EudemonMessages::CG_SPRITS_EXCHANGE_ALL);
}

// One of them always stays.
void EudemonPanel::askToExchangeCell(EudemonHuntGridCell& cell) {
    const int spare = cell.count() - 1, kind = EudemonFragmentBoard::kindOf(cell);
    if (spare < 1)
        return FloatingNotice::showFailTip(ResourceStore::getLang("EudemonPanel_canjuanClickCountsFail"));
    PriceQuestion::ask(*window_,
                       ResourceStore::getHtmlLang("EudemonPanel_canjuanClickAlert",
                                                  {spare, cell.index + 1, Constants::getHunCountsByType(kind, spare),
                                                   Constants::getHunNameByType(kind)}),
                       [index = cell.index] { EudemonMessages::CG_SPRITS_EXCHANGE_ONE(index); });
}
