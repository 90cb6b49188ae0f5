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
#include "game/features/eudemon/EudemonShowPanel.h"
#include "game/features/eudemon/EudemonTalentPanel.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"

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

} // namespace

EudemonMapView::EudemonMapView() : scene_(make<EudemonHomeScene>()), levelUp_(make<EudemonLevelUpWindow>()) {
    scene_->selectCallBack = {levelUp_, &EudemonLevelUpWindow::setData};
    scene_->unlockCallBack = {this, &EudemonMapView::askForPlace};
    scene_->battleCallBack = &EudemonMessages::CG_EUDEMON_BATTLE;
    scene_->closeCallBack = {this, &EudemonMapView::close};
    scene_->huntCallBack = &EudemonMessages::CG_EUDEMON_HUNT_OPEN;
    scene_->growCallBack = {this, &EudemonMapView::openGrowth};
    scene_->catalogueCallBack = {this, &EudemonMapView::openCatalogue};
    scene_->goneCallBack = {this, [this] { heard_.clear(); }};
    levelUp_->raiseCallBack = {this, &EudemonMapView::raise};
    levelUp_->sellCallBack = {this, &EudemonMapView::askToSell};
    levelUp_->refreshCallBack = {this, &EudemonMapView::askForNewMeridian};
    levelUp_->closed = [] { hud().hideMoneyBar(); };
}

EudemonMapView::~EudemonMapView() = default;

void EudemonMapView::show() {
    if (views().stageLayers->currentScene() == scene_)
        return;
    refresh();
    views().changeScene(scene_);
    heard_.clear();
    heard_.add(NotificationIds::PROP_CHANGE, {this, &EudemonMapView::onPropChanged});
    heard_.add(NotificationIds::RIGHT_UPDATE, {levelUp_, &EudemonLevelUpWindow::applyAllRights});
    levelUp_->applyAllRights();
    EudemonMessages::CG_EUDEMON_INFO();
}

void EudemonMapView::close() {
    views().leaveScene(scene_);
}

void EudemonMapView::clear() {
    heard_.clear();
    scene_->destroy();
}

void EudemonMapView::refresh() {
    scene_->setBagSize(has(Keys::EUDEMON_BAG_SIZE));
    scene_->setSouls(has(Keys::EUDEMON_GREEN_SPRIT), has(Keys::EUDEMON_BLUD_SPRIT), has(Keys::EUDEMON_PURPLE_SPRIT));
}

void EudemonMapView::onPropChanged() {
    const PlayerPropertyController& props = controllers().playerProps();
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
    if (!levelUp_->data())
        return FloatingNotice::showFailTip(ResourceStore::getLang("EudemonLevelUp_OpenNullTips"));
    levelUp_->show();
    hud().raiseMoneyBar();
}

void EudemonMapView::hideLevelUp() {
    levelUp_->hide();
}

void EudemonMapView::openCatalogue() {
    const auto& kinds = controllers().eudemon().eudemonList;
    if (kinds.empty())
        EudemonMessages::CG_EUDEMON_SUPER_STAR(); // the answer opens it
    else
        views().eudemonShow().showList(kinds);
}

// Places open from the left to the right.
void EudemonMapView::askForPlace(int place) {
    const int open = has(Keys::EUDEMON_BAG_SIZE);
    if (open < place)
        return FloatingNotice::showFailTip(ResourceStore::getLang("EudemonEquipRender_unLockTip"));
    const int price = (open - Constants::DEFAULT_OPEN_BAG + 1) * Constants::OPENBAG_YUANBAO;
    if (price < 0)
        return DebugLogConsole::error("the server has not said how many places there are for eudemons");
    PriceQuestion::ask(*scene_, ResourceStore::getHtmlLang("UnlockBag_alert", {price}),
                       &EudemonMessages::CG_OPEN_EUDEMON_BAG);
}

void EudemonMapView::raise(int kind) {
    const Ref<EudemonRecord> eudemon = levelUp_->data();
    if (kind == Constants::TALENT) {
        views().eudemonTalent().setEudemon(eudemon);
        return EudemonMessages::CG_EUDEMON_TALENT_OPEN(eudemon->eudemonId);
    }
    if (eudemon->isOpen(kind) || kind == Constants::JINGHUN)
        return EudemonMessages::CG_EUDEMON_POWER_UPDATE(eudemon->isOpen(kind), eudemon->eudemonId, kind);
    PriceQuestion::ask(
        *levelUp_, ResourceStore::getHtmlLang(kind == Constants::QIHUN ? "qiHunActive_alert" : "shenHunActive_alert"),
        [id = eudemon->eudemonId, kind] { EudemonMessages::CG_EUDEMON_POWER_UPDATE(false, id, kind); });
}

void EudemonMapView::askToSell() {
    const Ref<EudemonRecord> eudemon = levelUp_->data();
    const std::vector<std::string> souls = Constants::getHunInfoByRomoveEudemonColor(eudemon->color);
    // As long as the server has not said what it gives, the question is a plain one.
    const std::string question =
        souls.size() == 2
            ? ResourceStore::getHtmlLang("DeleteEudemon_alert", {souls[1], souls[0], Html::plain(eudemon->name)})
            : ResourceStore::getHtmlLang("EudemonLevelUpUI_sellTips");
    PriceQuestion::ask(*levelUp_, question, [id = eudemon->eudemonId] { EudemonMessages::CG_EUDEMON_SELL(id); });
}

void EudemonMapView::askForNewMeridian(int locked) {
    const std::vector<int>& prices = Constants::freshXueMaiYuanBao;
    const int price = prices.empty() ? 0 : prices[std::min(size_t(locked), prices.size() - 1)];
    PriceQuestion::ask(*levelUp_, ResourceStore::getHtmlLang("freshXueMai_alert", {price}),
                       [id = levelUp_->data()->eudemonId] { EudemonMessages::CG_ACUPOINT_POWER_REFRESH(id); });
}
