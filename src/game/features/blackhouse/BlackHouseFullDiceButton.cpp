#include "game/features/blackhouse/BlackHouseFullDiceButton.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "game/features/blackhouse/BlackHouseMessages.h"
#include "game/widgets/PriceQuestion.h"

BlackHouseFullDiceButton::BlackHouseFullDiceButton() : Button("", "blackhouse_max", "blackhouse_max") {
    setStyleName("blackhouseui_oneKeyMaxBtn");
    clickCallBack = {this, &BlackHouseFullDiceButton::ask};
    tipShowCallBack = {this, &BlackHouseFullDiceButton::msOver};
    tipHideCallBack = &ToolTip::hide;
    glowOnPress = true;
    showState(state_);
}

void BlackHouseFullDiceButton::setState(int state) {
    state_ = state;
    if (state == SELECTED || state == UNSELECTED)
        showState(state);
}

void BlackHouseFullDiceButton::showState(int state) {
    normalColor = state == SELECTED ? QualityColors::WHITE2 : QualityColors::YELLOW2;
    setHtmlText(
        ResourceStore::getHtmlLang(state == SELECTED ? "blackhouseui_oneKeyMaxBtn2" : "blackhouseui_oneKeyMaxBtn"));
    setDisabled(disabled());
}

void BlackHouseFullDiceButton::ask() {
    if (state_ == UNSELECTED)
        PriceQuestion::ask(*this, ResourceStore::getLang("blackhouseui_oneKeyMaxBtnAskShow"),
                           [] { BlackHouseMessages::CG_BLACK_HOUSE_FULL_DICE(true); });
    else if (state_ == SELECTED)
        PriceQuestion::ask(*this, ResourceStore::getLang("blackhouseui_oneKeyMaxBtnAskShow2"),
                           {this, [this] {
                                BlackHouseMessages::CG_BLACK_HOUSE_FULL_DICE(false);
                                showState(UNSELECTED);
                            }});
}

void BlackHouseFullDiceButton::msOver() const {
    ToolTip::hide();
    if (disabled())
        return;
    if (state_ == UNSELECTED)
        ToolTip::show(ResourceStore::getLang("blackhouseui_oneKeyMaxBtnTip"));
    else if (state_ == SELECTED)
        ToolTip::show(ResourceStore::getLang("blackhouseui_oneKeyMaxBtnTip2"));
}
