/*
 * Builds the screen of the formations and passes calls between its four views. Lists and states
 * from outside go down to the views, and taps come back through the callbacks wired in the
 * constructor. During a sweep the raids window drives the scene: it asks for the time, has
 * findRaidsTarget look for the next keeper, and later calls sendRequest, which uses up what the
 * search left in target_.
 */
#include "game/features/dungeon/FormationMatrixScene.h"

#include "core/config/NotificationIds.h"
#include "core/config/ResourcePaths.h"
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/dungeon/FormationDetailView.h"
#include "game/features/dungeon/FormationDungeonMessages.h"
#include "game/features/dungeon/FormationKeeperPopup.h"
#include "game/features/dungeon/FormationListView.h"
#include "game/features/dungeon/FormationRaidsPopup.h"

namespace {

constexpr double DETAIL_TOP = 63; // below the upper edge of the tabs
constexpr double BOTTOM = 60;     // below the buttons at the sides

} // namespace

FormationMatrixScene::FormationMatrixScene()
    : formationList_(make<FormationListView>()), formationDetailInfo_(make<FormationDetailView>()),
      keeperInfo_(make<FormationKeeperPopup>()), formationRaidsInfo_(make<FormationRaidsPopup>()),
      freeResetButton_(make<Button>(ResourceStore::getLang("matrix_freeResetButton"))),
      resetTipText_(make<BaseTextField>()) {
    id = SceneTypeIds::DESTORY_DEPLOY;
    layerType = SceneTypeIds::MIDDLE;
    addExitButton({this, [this] { exitCallBack(); }});
    frontLayer->add(make<SkinBitmap>("formation_mapIcon", "matrix_mapIcon"));

    const Point size = formationDetailInfo_->extent();
    margin_ = (StageLayers::WIN_WIDTH - size.x) / 2;
    // The tabs and the detail view are centred as one block: in a window 763 high with a detail
    // view of 500, top is 100, so the tabs start at 100 and the detail view at 163.
    const double top = (StageLayers::WIN_HEIGHT - DETAIL_TOP - size.y) / 2;
    formationList_->setPosition(margin_, top);
    formationDetailInfo_->setPosition(margin_, top + DETAIL_TOP);
    frontLayer->add(formationDetailInfo_);
    // The tabs go in after the detail view and so lie above it. The keepers and the sweep window
    // are added last, to cover what came before them.
    frontLayer->add(formationList_);

    resetTipText_->setStyleName("matrix_resetTipText");
    resetTipText_->setY(StageLayers::WIN_HEIGHT - BOTTOM - resetTipText_->height());
    frontLayer->add(resetTipText_);
    freeResetButton_->clickCallBack = [](Button&) {
        NotificationBus::sendNotification(NotificationIds::FORMATION_RESET);
    };
    // The button stands directly on the reset text, so the text needs its style and its y first.
    freeResetButton_->setY(resetTipText_->y() - freeResetButton_->height());
    centreInMargin(*freeResetButton_, true);
    frontLayer->add(freeResetButton_);
    const auto raidsButton = make<Button>("", "formation_wipeOut", "formation_wipeOut");
    raidsButton->clickCallBack = {this, &FormationMatrixScene::startRaidsHandler};
    raidsButton->setY(StageLayers::WIN_HEIGHT - BOTTOM - raidsButton->height());
    centreInMargin(*raidsButton, false);
    frontLayer->add(raidsButton);
    frontLayer->add(keeperInfo_);
    frontLayer->add(formationRaidsInfo_);

    formationList_->showFormation = {this, &FormationMatrixScene::showFormation};
    formationDetailInfo_->onPointClick = {this, &FormationMatrixScene::onPointClick};
    formationDetailInfo_->moveSelection = {formationList_, &FormationListView::moveSelection};
    formationRaidsInfo_->getRaidsTime = {this, &FormationMatrixScene::getRaidsTime};
    formationRaidsInfo_->getRaidsTarget = {this, &FormationMatrixScene::findRaidsTarget};
    formationRaidsInfo_->sendRequest = {this, &FormationMatrixScene::sendRequest};
    formationRaidsInfo_->switchRaids = {this, &FormationMatrixScene::switchRaids};
}

void FormationMatrixScene::centreInMargin(DisplayObject& object, bool left) const {
    // In a window 1000 wide with a margin of 200, an object of 120 gets x 40 on the left and 840
    // on the right. The width is read at the time of the call, so an object whose text has changed
    // must be centred again, as setResetButton does.
    object.setX((left ? 0 : StageLayers::WIN_WIDTH - margin_) + (margin_ - object.width()) / 2);
}

void FormationMatrixScene::show() {
    loadBackground(ResourcePaths::FORMATION_CITY_BG);
}

void FormationMatrixScene::destroy() {
    // The sweep is closed first: that stops its timer before the views it asks for time and target
    // are emptied.
    formationRaidsInfo_->close();
    keeperInfo_->destroy();
    formationDetailInfo_->destroy();
    formationList_->destroy();
    target_ = {};
}

bool FormationMatrixScene::isEmpty() const {
    return formationList_->formations().empty();
}

void FormationMatrixScene::setMatrixList(const FormationDungeonList& list) {
    formationList_->fillList(list);
}

void FormationMatrixScene::setStates(const FormationDungeonStates& states) {
    formationList_->setFormationStates(states.formations);
    formationDetailInfo_->setPointStates(states.points);
    keeperInfo_->setKeeperStates(states.keepers);
}

void FormationMatrixScene::setResetButton(bool disabled, const std::string& label, int left) {
    freeResetButton_->setDisabled(disabled);
    freeResetButton_->setText(ResourceStore::getLang(label));
    resetTipText_->singleLineHtml(ResourceStore::getHtmlLang("matrix_resetTipText", {left}));
    centreInMargin(*resetTipText_, true);
}

void FormationMatrixScene::showFormation(const FormationDungeonInfoRecord& formation, const Value::List& conditions) {
    // Keepers that are still open belong to a point of the formation shown until now.
    keeperInfo_->close();
    formationDetailInfo_->setFormation(formation, conditions);
    formationDetailInfo_->showWays(formationList_->hasPrevious(), formationList_->hasNext());
}

void FormationMatrixScene::onPointClick(const FormationDungeonGroupRecord& point, int formationId) {
    keeperInfo_->show();
    keeperInfo_->showKeepers(point, formationId);
}

// ---- A sweep

void FormationMatrixScene::startRaidsHandler() {
    // With nobody to sweep, nothing is sent and no window opens. Keepers on hidden points do not
    // help here, as getRaidsTime leaves them out.
    if (getRaidsTime() <= 0)
        return FloatingNotice::showFailTip(ResourceStore::getLang("matrix_noRaidsFormation"));
    FormationDungeonMessages::CG_WIPOUT_FORMATION_START();
    switchRaids(false);
}

void FormationMatrixScene::switchRaids(bool stopped) {
    if (stopped) {
        // The search of a sweep shows formations without moving the tab, so at the end the
        // formation of the chosen tab is brought back.
        formationList_->reselect();
        formationRaidsInfo_->close();
    } else {
        keeperInfo_->close();
        formationRaidsInfo_->show();
    }
}

void FormationMatrixScene::showRaidsInfo(int experience, int itemTemplateId) {
    formationRaidsInfo_->addRaidsReward(experience, itemTemplateId);
}

void FormationMatrixScene::endRaids() {
    formationRaidsInfo_->finishRaids();
}

// In seconds: so many for each keeper who can be fought, except those of hidden points.
int FormationMatrixScene::getRaidsTime() const {
    // Counts all unlocked keepers, then takes one off for each unlocked keeper on a hidden point.
    // With 5 unlocked, 2 of them on hidden points, 3 are left, which makes 45 seconds.
    int keepers = keeperInfo_->countUnlocked();
    for (const auto& formation : formationList_->formations())
        for (const FormationDungeonGroupRecord& point : formation->pointList)
            if (point.pointKind == FormationDungeonGroupRecord::POINT_HIDDEN)
                for (const FormationDungeonEntryRecord& keeper : point.keepers)
                    keepers -= keeperInfo_->isUnlocked(keeper.keeperId);
    return keepers * FormationRaidsPopup::RAIDS_INTERVAL;
}

// Finds the first keeper who can be fought, and returns the names of the formation, the point and the keeper; nothing
// when there is none. The player watches the search: each formation is shown while it lasts.
Value::List FormationMatrixScene::findRaidsTarget() {
    for (const auto& formation : formationList_->formations()) {
        if (!formationList_->isOpen(formation->formationId))
            continue;
        // Shown before its points are searched, so an open formation without a target appears too.
        // It needs no texts on how it opens, hence the empty list. showFormation also closes the
        // keepers.
        showFormation(*formation, {});
        for (const FormationDungeonGroupRecord& point : formation->pointList) {
            if (!formationDetailInfo_->isPassable(point.pointId))
                continue;
            for (const FormationDungeonEntryRecord& keeper : point.keepers)
                if (keeperInfo_->isUnlocked(keeper.keeperId)) {
                    // The ids wait here for sendRequest, while the names returned are only for the
                    // text in the window. The search starts from the beginning each time, so a
                    // beaten keeper is passed over only once his new state has come through
                    // setStates.
                    target_ = {keeper.keeperId, point.pointId, formation->formationId};
                    return {formation->formationName, point.pointName, keeper.keeperName};
                }
        }
    }
    return {};
}

void FormationMatrixScene::sendRequest() {
    // Taken and zeroed in one step, so that one search leads to one request for its keeper. If
    // nothing has been found since, the next request carries three zeros.
    const auto target = std::exchange(target_, {});
    FormationDungeonMessages::CG_WIPOUT_FORMATION(target.keeperId, target.pointId, target.formationId);
}
