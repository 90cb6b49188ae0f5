/*
 * Links the home scene and the level-up window with the server and the other controllers. Records
 * from the server go to the scene, which hands the chosen one to the window through
 * selectCallBack. What the player wants comes back through the callbacks set in the constructor.
 * Most of what has a price goes to PriceQuestion as a function that makes an Offer, and these
 * functions look the eudemon up again by its id, because the window may hold another one by then.
 */
#include "game/features/eudemon/EudemonMapView.h"

#include "core/config/NotificationIds.h"
#include "core/log/DebugLogConsole.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/eudemon/EudemonConstants.h"
#include "game/features/eudemon/EudemonController.h"
#include "game/features/eudemon/EudemonHomeScene.h"
#include "game/features/eudemon/EudemonLevelUpWindow.h"
#include "game/features/eudemon/EudemonMessages.h"
#include "game/features/eudemon/EudemonTalentPanel.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

using Constants = EudemonConstants;
using Keys = GamePropertyKeys;

namespace {

int has(int key) {
    return controllers().playerProps().playerPropMap[key].toInt();
}

MainHudView& hud() {
    return views().mainHud();
}

// What changes when the eudemon has been raised, or its meridian made anew.
Value::List stateOf(const EudemonRecord& eudemon) {
    // An eudemon with 3 soul levels and 2 cells gives 2 + 3 + 2 * 2 = 9 values. The lock of a cell
    // is not among them, so locking or freeing one leaves the state equal.
    Value::List state{eudemon.eudemonId.toHexString(), eudemon.level};
    state.insert(state.end(), eudemon.hunLevels.begin(), eudemon.hunLevels.end());
    for (const EudemonLevelRecord& cell : eudemon.xuemaiInfos)
        state.insert(state.end(), {cell.propId, cell.addText});
    return state;
}

} // namespace

EudemonMapView::EudemonMapView() : scene_(make<EudemonHomeScene>()), levelUp_(make<EudemonLevelUpWindow>()) {
    scene_->selectCallBack = {levelUp_, &EudemonLevelUpWindow::setData};
    // Only the index is kept; place() works out the price from the number of open places at the
    // time it is called.
    scene_->unlockCallBack = {this, [this](int index) {
                                  PriceQuestion::ask(*scene_, {this, [this, index] { return place(index); }});
                              }};
    scene_->battleCallBack = &EudemonMessages::CG_EUDEMON_BATTLE;
    scene_->closeCallBack = {this, &EudemonMapView::close};
    scene_->huntCallBack = [] { controllers().eudemon().openHunt(); };
    scene_->growCallBack = {this, &EudemonMapView::openGrowth};
    scene_->catalogueCallBack = [] { controllers().eudemon().openCatalogue(); };
    levelUp_->raiseCallBack = {this, &EudemonMapView::raise};
    levelUp_->sellCallBack = {this, [this] { ask(&EudemonMapView::farewell); }};
    levelUp_->refreshCallBack = {this, [this] { ask(&EudemonMapView::newMeridian); }};
    // The counterpart of raiseMoneyBar() in openGrowth(): however the window closes, the bar is to
    // go with it.
    levelUp_->closed = [] { hud().hideMoneyBar(); };
}

EudemonMapView::~EudemonMapView() = default;

void EudemonMapView::show() {
    // When the scene is already there, its listeners are in place and nothing has to be asked
    // again.
    if (views().stageLayers->currentScene() == scene_)
        return;
    refresh();
    views().changeScene(scene_);
    // Emptied before adding, so that showing the scene a second time does not leave two listeners
    // for one notice.
    scene_->heard.clear();
    scene_->heard.add(NotificationIds::PROP_CHANGE, {this, &EudemonMapView::onPropChanged});
    scene_->heard.add(NotificationIds::RIGHT_UPDATE, {levelUp_, &EudemonLevelUpWindow::applyAllRights});
    // Rights may have changed before the listener above was added, so the buttons are set once
    // directly.
    levelUp_->applyAllRights();
    EudemonMessages::CG_EUDEMON_INFO();
}

void EudemonMapView::close() {
    views().leaveScene(scene_);
}

void EudemonMapView::refresh() {
    scene_->setBagSize(has(Keys::EUDEMON_BAG_SIZE));
    scene_->setSouls(has(Keys::EUDEMON_GREEN_SPRIT), has(Keys::EUDEMON_BLUD_SPRIT), has(Keys::EUDEMON_PURPLE_SPRIT));
}

void EudemonMapView::onPropChanged() {
    const PlayerPropertyController& props = controllers().playerProps();
    // These have to be the same keys that refresh() reads, or a change would not show. One changed
    // key is enough, since refresh() reads all four again.
    for (const int key :
         {Keys::EUDEMON_BAG_SIZE, Keys::EUDEMON_GREEN_SPRIT, Keys::EUDEMON_BLUD_SPRIT, Keys::EUDEMON_PURPLE_SPRIT})
        if (props.hasChanged(key))
            return refresh();
}

// ---- What the server says

void EudemonMapView::eudemonList(const Long64& battleId, const std::vector<Ref<EudemonRecord>>& eudemons) {
    scene_->eudemonList(battleId, eudemons);
}

void EudemonMapView::setBattleEudemon(const Long64& id) {
    scene_->setBattleEudemon(id);
}

void EudemonMapView::removeEudemon(const Long64& id) {
    scene_->removeEudemon(id);
}

void EudemonMapView::updateEudemon(const Ref<EudemonRecord>& eudemon) {
    scene_->updateEudemon(eudemon);
}

// ---- What the player does

void EudemonMapView::openGrowth() {
    // With no eudemon chosen there is nothing to raise, so the player gets a notice and the window
    // stays closed.
    if (!levelUp_->data())
        return FloatingNotice::showFailTip(ResourceStore::getLang("EudemonLevelUp_OpenNullTips"));
    levelUp_->show();
    hud().raiseMoneyBar();
}

void EudemonMapView::hideLevelUp() {
    levelUp_->hide();
}

void EudemonMapView::raise(int kind) {
    // Not null, because the window calls back only while it has an eudemon. The id is copied for
    // the lambdas, which may run after the window has changed.
    const Ref<EudemonRecord> eudemon = levelUp_->data();
    const Long64 id = eudemon->eudemonId;
    if (kind == Constants::TALENT) {
        views().eudemonTalent().setEudemon(eudemon);
        return EudemonMessages::CG_EUDEMON_TALENT_OPEN(id);
    }
    const bool isOpen = eudemon->isOpen(kind);
    // Opening the qi or shen soul is asked about first. The jing soul goes straight on, even when
    // it is not open yet.
    if (!isOpen && kind != Constants::JINGHUN)
        return PriceQuestion::ask(*levelUp_, {this, [this, id, kind] { return awakening(id, kind); }});
    // The kind is part of the subject, so raising two souls of the same eudemon in the same state
    // makes two different subjects.
    Value::List subject = stateOf(*eudemon);
    subject.emplace_back(kind);
    PriceQuestion::pay({.pay = [isOpen, id, kind] { EudemonMessages::CG_EUDEMON_POWER_UPDATE(isOpen, id, kind); },
                        .subject = subject,
                        .costsMoney = false});
}

// ---- What costs something

// Places open from the left to the right, and each costs more than the one before.
Offer EudemonMapView::place(int index) const {
    const int open = has(Keys::EUDEMON_BAG_SIZE);
    // Index counts from 0, so with 5 places open only index 5 can be bought. Index 6 gets the hint
    // that an earlier place comes first, and index 4 is open already and gets an empty offer.
    if (open < index)
        return Offer::none(ResourceStore::getLang("EudemonEquipRender_unLockTip"));
    // The first place beyond the default number costs OPENBAG_YUANBAO once, the second twice, and
    // so on. A count far below the default, such as 0 before the server has sent it, makes the
    // price negative, and then nothing is offered.
    const int price = (open - Constants::DEFAULT_OPEN_BAG + 1) * Constants::OPENBAG_YUANBAO;
    if (price < 0)
        DebugLogConsole::error("the server has not said how many places there are for eudemons");
    if (open > index || price < 0)
        return Offer::none();
    return {.question = ResourceStore::getHtmlLang("UnlockBag_alert", {price}),
            .pay = &EudemonMessages::CG_OPEN_EUDEMON_BAG};
}

void EudemonMapView::ask(Offer (EudemonMapView::*offer)(const Long64&) const) {
    // The id is fixed at the moment of the tap, so the question stays about this eudemon even if
    // another is chosen meanwhile.
    const Long64 id = levelUp_->data()->eudemonId;
    PriceQuestion::ask(*levelUp_, {this, [this, offer, id] { return (this->*offer)(id); }});
}

// Compares ids and not pointers, because an update can bring a new record for the same eudemon.
// The pointer belongs to the window's record and is good only until the next setData(), so the
// offers below keep the id in their lambdas instead.
const EudemonRecord* EudemonMapView::inWindow(const Long64& id) const {
    const Ref<EudemonRecord>& eudemon = levelUp_->data();
    return eudemon && eudemon->eudemonId == id ? eudemon.get() : nullptr;
}

Offer EudemonMapView::awakening(const Long64& id, int kind) const {
    const EudemonRecord* eudemon = inWindow(id);
    // The soul may have been opened since the tap; then there is nothing left to offer.
    if (!eudemon || eudemon->isOpen(kind))
        return Offer::none();
    return {.question =
                ResourceStore::getHtmlLang(kind == Constants::QIHUN ? "qiHunActive_alert" : "shenHunActive_alert"),
            .pay = [id, kind] { EudemonMessages::CG_EUDEMON_POWER_UPDATE(false, id, kind); },
            .subject = {id.toHexString()},
            .costsMoney = false};
}

Offer EudemonMapView::farewell(const Long64& id) const {
    const EudemonRecord* eudemon = inWindow(id);
    if (!eudemon)
        return Offer::none();
    // The two entries are read only when the list has exactly two, and the text takes the second
    // one first.
    const std::vector<std::string> souls = Constants::getHunInfoByRomoveEudemonColor(eudemon->color);
    // Before the server has told how many souls there are for it, the question names none.
    return {.question = souls.size() == 2 ? ResourceStore::getHtmlLang("DeleteEudemon_alert",
                                                                       {souls[1], souls[0], Html::plain(eudemon->name)})
                                          : ResourceStore::getHtmlLang("EudemonLevelUpUI_sellTips"),
            .pay = [id] { EudemonMessages::CG_EUDEMON_SELL(id); },
            .subject = {id.toHexString()},
            .costsMoney = false};
}

Offer EudemonMapView::newMeridian(const Long64& id) const {
    const EudemonRecord* eudemon = inWindow(id);
    // While a lock is shown as it was before the last tap, the number of locked cells is not
    // reliable and neither is the price.
    if (!eudemon || levelUp_->awaitsLocks())
        return Offer::none();
    const std::vector<int>& prices = Constants::freshXueMaiYuanBao;
    // The number of locked cells picks the price, and the last price holds for all higher numbers:
    // with prices 10, 20, 30, one lock costs 20 and five cost 30. The check for an empty list
    // comes first, because size() - 1 would wrap around there.
    const int price = prices.empty() ? 0 : prices[std::min(size_t(levelUp_->lockedCells()), prices.size() - 1)];
    return {.question = ResourceStore::getHtmlLang("freshXueMai_alert", {price}),
            .pay = [id] { EudemonMessages::CG_ACUPOINT_POWER_REFRESH(id); },
            .subject = stateOf(*eudemon)};
}
