#include "game/features/beauty/BeautyRechargeReceiveView.h"

#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/TipArea.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/beauty/BeautyConstants.h"
#include "game/features/beauty/BeautyController.h"
#include "game/features/beauty/BeautyMessages.h"
#include "game/features/vip/VipPanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/IconHeadItem.h"

namespace {

constexpr double CELL_STEP = 108;
constexpr const char* GIFT_ICON = "900182";

} // namespace

BeautyRechargeReceiveView::BeautyRechargeReceiveView(int type)
    : BeautyClaimViewBase(type, "beauty_recharge"), gift_(addCell(0)), lady_(addCell(1)),
      prizeButton_(
          addButton("beauty_awardTxt", "beautyOne_getPrizeBtn", {this, &BeautyRechargeReceiveView::getPrize})) {
    addText(*this, "beautyOne_contentLable", "beautyOne_contentLable");
    const Ref<SkinBitmap> plate = make<SkinBitmap>("beauty_chargeBeautyBg", "beautyOne_prizeLayout");
    add(plate);
    const Ref<BaseTextField> title = addText(*this, "PrizeLayout_nameTxt");
    title->fitText(ResourceStore::getLang("beautyOne_prizeTitle"));
    centre(*title, *plate);
    const Ref<Button> charge = make<Button>("", "beauty_chargeUp", "beauty_chargeDown");
    charge->setStyleName("beautyOne_confirmBtn");
    charge->clickCallBack = [] { views().recharge().toggle(); };
    add(charge);
}

BeautyRechargeReceiveView::Cell BeautyRechargeReceiveView::addCell(int index) {
    const Cell cell{make<IconHeadItem>(), make<TipArea>()};
    cell.area->add(cell.picture);
    cell.area->setStyleName("beautyOne_prizeCell");
    cell.area->setX(cell.area->x() + CELL_STEP * index);
    add(cell.area);
    return cell;
}

void BeautyRechargeReceiveView::setData(const BeautyActionResultRecord& act, const BeautyRecord& beauty) {
    BeautyClaimViewBase::setData(act, beauty);
    prizeButton_->setDisabled(act.result == 0);
    gift_.picture->loadIcon(ResourcePaths::getItemIcon(GIFT_ICON));
    gift_.area->tip = controllers().beauty().actTemplates().front().actText;
    lady_.picture->loadIcon(ResourcePaths::getNpcSmallHeadIcon(beauty.head));
    lady_.area->tip = ResourceStore::getLang("beautyOne_beautyName");
}

void BeautyRechargeReceiveView::getPrize() {
    if (!hasAct())
        return;
    BeautyMessages::CG_BEAUTY_OP(act_.beautyId, BeautyConstants::RECEIVE);
    greet();
}
