/*
 * Shows the two prizes of a recharge, a gift and the beauty herself, with one button that leads to
 * the recharge window and one that claims the prize. The constructor lays out the cells still
 * empty; setData gives them pictures and tips and decides whether the prize can be claimed.
 * getPrize then sends the claim for the act that setData stored.
 */
#include "game/features/beauty/BeautyRechargeReceiveView.h"

#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/beauty/BeautyConstants.h"
#include "game/features/beauty/BeautyController.h"
#include "game/features/beauty/BeautyMessages.h"
#include "game/features/beauty/BeautyPrizeCell.h"
#include "game/features/beauty/BeautyPrizeTitle.h"
#include "game/features/vip/VipPanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

namespace {

constexpr double CELL_STEP = 108;
constexpr const char* GIFT_ICON = "900182";

} // namespace

BeautyRechargeReceiveView::BeautyRechargeReceiveView(int type)
    : BeautyClaimViewBase(type, "beauty_recharge"), gift_(addCell(0)), lady_(addCell(1)),
      prizeButton_(
          addAction("beauty_awardTxt", "beautyOne_getPrizeBtn", {this, &BeautyRechargeReceiveView::getPrize})) {
    addText(*this, "beautyOne_contentLable", "beautyOne_contentLable");
    const Ref<BeautyPrizeTitle> title = make<BeautyPrizeTitle>();
    title->setStyleName("beautyOne_prizeLayout");
    title->showMessages(ResourceStore::getLang("beautyOne_prizeTitle"));
    add(title);
    const Ref<Button> charge = make<Button>("", "beauty_chargeUp", "beauty_chargeDown");
    charge->setStyleName("beautyOne_confirmBtn");
    charge->clickCallBack = [] { views().recharge().toggle(); };
    add(charge);
}

// All cells share one style, so setX has to follow setStyleName and shifts the cell from the place
// the style gave it. If that is x 50, the cells stand at 50 and 158.
Ref<BeautyPrizeCell> BeautyRechargeReceiveView::addCell(int index) {
    const Ref<BeautyPrizeCell> cell = make<BeautyPrizeCell>();
    cell->setStyleName("beautyOne_prizeCell");
    cell->setX(cell->x() + CELL_STEP * index);
    add(cell);
    return cell;
}

void BeautyRechargeReceiveView::setData(const BeautyActionResultRecord& act, const BeautyRecord& beauty) {
    BeautyClaimViewBase::setData(act, beauty);
    // Result 0 keeps the prize out of reach; every other value enables the button.
    prizeButton_->setDisabled(act.result == 0);
    // The gift is described by the first act template, in keeping with the recharge being the
    // first type. The templates must have arrived by now, as front() needs a list that is not
    // empty.
    gift_->setData(controllers().beauty().actTemplates().front().actText, ResourcePaths::getItemIcon(GIFT_ICON));
    lady_->setData(ResourceStore::getLang("beautyOne_beautyName"), ResourcePaths::getNpcSmallHeadIcon(beauty.head));
}

void BeautyRechargeReceiveView::getPrize() {
    // Without an act there is no beauty to name in the claim, so the tap does nothing.
    if (!hasAct())
        return;
    // The claim goes out as an action on the beauty, unlike the phone visit, which sends a
    // condition with CG_BEAUTY_ACT_OP.
    BeautyMessages::CG_BEAUTY_OP(act_.beautyId, BeautyConstants::RECEIVE);
    // Follows the sending directly and does not wait for the server's answer.
    greet();
}
