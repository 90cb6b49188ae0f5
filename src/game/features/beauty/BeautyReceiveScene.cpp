/*
 * Switches between four cards and the visit behind each of them, with openType_ as the one record
 * of which is shown. Types run from 1 to 4, and type - 1 is the slot in cards_, in claimViews_ and
 * in the controller's lists, so the enum and those lists must keep the same order. setData feeds
 * the cards and the views made so far; a view made later is filled as it opens. openType_ outlasts
 * leave, so show can resume an open visit.
 */
#include "game/features/beauty/BeautyReceiveScene.h"

#include "core/config/NotificationIds.h"
#include "core/config/ResourcePaths.h"
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "game/features/beauty/BeautyConditionCard.h"
#include "game/features/beauty/BeautyController.h"
#include "game/features/beauty/BeautyPhoneBindView.h"
#include "game/features/beauty/BeautyRechargeReceiveView.h"
#include "game/features/beauty/BeautySign25View.h"
#include "game/features/beauty/BeautySign7View.h"
#include "game/features/tutor/TutorConstants.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/frame/ControllerRegistry.h"

namespace {

constexpr double CARD_HEIGHT = 535;

BeautyController& beauties() {
    return controllers().beauty();
}

} // namespace

BeautyReceiveScene::BeautyReceiveScene() {
    id = SceneTypeIds::BEAUTYRECEIVEMAP;
    layerType = SceneTypeIds::MIDDLE;
    // Centres the cards; a window 640 high would put them at y 52.5. The 2.0 keeps the half should
    // the widths be whole numbers, while CARD_HEIGHT is a double already.
    cardLayer_->setPosition((StageLayers::WIN_WIDTH - StageLayers::WIN_WIDTH_MIN) / 2.0,
                            (StageLayers::WIN_HEIGHT - CARD_HEIGHT) / 2);
    frontLayer->add(cardLayer_);
    // Counts down so that the first card is added last and lies above the others wherever they
    // overlap.
    for (int type = TYPES; type > 0; --type) {
        const Ref<BeautyConditionCard> card = make<BeautyConditionCard>(type);
        card->answerCallBack = {this, &BeautyReceiveScene::openClaimView};
        cards_[size_t(type) - 1] = card;
        cardLayer_->add(card);
    }
    addLine(false);
    addLine(true);
    // One button serves both levels: it leads from a visit to the cards, and from the cards out of
    // the scene.
    addExitButton({this, [this] {
                       if (openType_ != 0)
                           closeClaimView();
                       else
                           closeCallBack();
                   }});

    // SIGN_7 is 2, so this is the card in slot 1.
    TutorTargets::offer(TutorTargets::BEAUTY_RECEIVE, {this, [this] { return cards_[SIGN_7 - 1].get(); }});
}

// A border along the upper or the lower edge of the window.
void BeautyReceiveScene::addLine(bool below) {
    const Ref<LoadImage> line = make<LoadImage>();
    line->load(ResourcePaths::getBeautyImg("mapTopLine"));
    if (below) {
        // Turned over, the picture extends upwards from its y, which is why it is placed at the
        // lower edge itself.
        line->setScaleY(-1);
        line->setY(StageLayers::WIN_HEIGHT);
    }
    frontLayer->add(line);
}

void BeautyReceiveScene::show() {
    loadBackground(ResourcePaths::BEAUTYRECEIVEMAP_BG);
    if (openType_ != 0)
        claimViews_[size_t(openType_) - 1]->play();
}

void BeautyReceiveScene::leave() {
    if (openType_ != 0)
        claimViews_[size_t(openType_) - 1]->stop();
}

void BeautyReceiveScene::setData() {
    const std::vector<BeautyActionResultRecord>& acts = beauties().acts();
    // The loop below indexes both lists up to slot 3 without further checks, so nothing is shown
    // until each has all four.
    if (acts.size() < TYPES || beauties().getRightTemplateInfo().size() < TYPES)
        return;
    for (int type = 1; type <= TYPES; ++type) {
        cards_[size_t(type) - 1]->setData(acts[size_t(type) - 1]);
        fillClaimView(type);
    }
}

void BeautyReceiveScene::showRechargeReceived() {
    // RECHARGE is 1, so its act is the first in the list, which must not be empty here.
    cards_[RECHARGE - 1]->setData(beauties().acts().front());
    if (openType_ == RECHARGE)
        closeClaimView();
}

// ---- With one of them

Ref<BeautyClaimViewBase> BeautyReceiveScene::makeClaimView(int type) {
    switch (type) {
    case RECHARGE:
        return make<BeautyRechargeReceiveView>(type);
    case PHONE:
        return make<BeautyPhoneBindView>(type);
    case SIGN_7:
        return make<BeautySign7View>(type);
    // Takes in SIGN_25, the one type left.
    default:
        return make<BeautySign25View>(type);
    }
}

void BeautyReceiveScene::fillClaimView(int type) {
    const Ref<BeautyClaimViewBase> view = claimViews_[size_t(type) - 1];
    const std::vector<BeautyActionResultRecord>& acts = beauties().acts();
    const std::vector<BeautyRecord> ladies = beauties().getRightTemplateInfo();
    // Does nothing for a view that has not been made or while a list is short; setData fills the
    // view once the lists are complete.
    if (view && acts.size() >= TYPES && ladies.size() >= TYPES)
        view->setData(acts[size_t(type) - 1], ladies[size_t(type) - 1]);
}

void BeautyReceiveScene::openClaimView(int type) {
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP, TutorConstants::BEAUTY);
    // A reference, so that the view made below is stored in its slot and used again at the next
    // visit.
    Ref<BeautyClaimViewBase>& view = claimViews_[size_t(type) - 1];
    if (!view) {
        view = makeClaimView(type);
        fillClaimView(type);
    }
    openType_ = type;
    cardLayer_->setVisible(false);
    // Goes in at the bottom, so that the border lines stay above the visit.
    frontLayer->addAt(view, 0);
    view->play();
}

void BeautyReceiveScene::closeClaimView() {
    // Takes the type and resets it to the cards in one step: 3 picks slot 2 and leaves 0. It must
    // not be called with 0, which has no slot; both callers check openType_ first.
    const Ref<BeautyClaimViewBase> view = claimViews_[size_t(std::exchange(openType_, 0)) - 1];
    view->stop();
    view->removeFromParent();
    cardLayer_->setVisible(true);
}
