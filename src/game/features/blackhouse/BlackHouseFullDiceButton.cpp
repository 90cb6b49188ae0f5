/*
 * A button that asks the player before it switches the full dice on or off. The state comes from
 * the server by setState, and a press only makes an offer, whose payment sends the request. The
 * state at the press travels with the offer, so that an answer which arrives in between makes the
 * offer void.
 */
#include "game/features/blackhouse/BlackHouseFullDiceButton.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "game/features/blackhouse/BlackHouseMessages.h"

BlackHouseFullDiceButton::BlackHouseFullDiceButton() : Button("", "blackhouse_max", "blackhouse_max") {
    setStyleName("blackhouseui_oneKeyMaxBtn");
    clickCallBack = {this, [this] {
                         // state_ is copied when the button is pressed, not when it is built, and
                         // switchFrom compares this copy with the state of its own time.
                         PriceQuestion::ask(*this, {this, [this, state = state_] { return switchFrom(state); }});
                     }};
    tipShowCallBack = {this, &BlackHouseFullDiceButton::msOver};
    tipHideCallBack = &ToolTip::hide;
    glowOnPress = true;
    showState(state_);
}

void BlackHouseFullDiceButton::setState(int state) {
    state_ = state;
    // Counts even when the state stays the same, so offers made before and after an answer have
    // different subjects.
    ++answers_;
    // Another value changes no look, but it is kept, and switchFrom then offers nothing.
    if (state == SELECTED || state == UNSELECTED)
        showState(state);
}

void BlackHouseFullDiceButton::showState(int state) {
    normalColor = state == SELECTED ? QualityColors::WHITE2 : QualityColors::YELLOW2;
    setHtmlText(
        ResourceStore::getHtmlLang(state == SELECTED ? "blackhouseui_oneKeyMaxBtn2" : "blackhouseui_oneKeyMaxBtn"));
    setDisabled(disabled());
}

Offer BlackHouseFullDiceButton::switchFrom(int state) {
    if (state != state_ || (state != SELECTED && state != UNSELECTED))
        return Offer::none();
    const bool isOn = state == SELECTED;
    const auto pay = [this, isOn] {
        BlackHouseMessages::CG_BLACK_HOUSE_FULL_DICE(!isOn);
        // Switching off is shown at once, while switching on is shown when setState brings the
        // answer. state_ itself waits for the server in both cases.
        if (isOn)
            showState(UNSELECTED);
    };
    return {.question =
                ResourceStore::getLang(isOn ? "blackhouseui_oneKeyMaxBtnAskShow2" : "blackhouseui_oneKeyMaxBtnAskShow"),
            .pay = {this, pay},
            .subject = {answers_},
            .costsMoney = false};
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
