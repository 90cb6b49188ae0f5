/*
 * Takes the number that the player types and sends it to the server as a claim on the beauty.
 * setData fills in her name and sets the button; verify checks the input, sends it and starts a
 * pause. The button's state is worked out in enableButton alone, which runs after new data, after
 * sending and when the pause ends.
 */
#include "game/features/beauty/BeautyPhoneBindView.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/ui/txt/InputBox.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/beauty/BeautyConstants.h"
#include "game/features/beauty/BeautyMessages.h"

BeautyPhoneBindView::BeautyPhoneBindView(int type)
    : BeautyClaimViewBase(type, "beauty_phone"), content_(addText(*this, "beautyFive_contentLable")),
      code_(make<InputBox>("beautyFive_inputCheckNumText", "beautyFive_inputCheckNumText")),
      button_(addAction("beauty_yanzhengTxt", "beautyFive_checkBtn", {this, &BeautyPhoneBindView::verify})) {
    add(make<SkinBitmap>("beauty_phone_bg", "beautyFive_smallAreaBg"));
    addText(*this, "beautyFive_content2Lable", "beautyFive_content2Lable");
    code_->clearOnFocus(); // a second try is typed anew
    add(code_);
    add(button_);
}

void BeautyPhoneBindView::setData(const BeautyActionResultRecord& act, const BeautyRecord& beauty) {
    BeautyClaimViewBase::setData(act, beauty);
    content_->fitHtml(ResourceStore::getHtmlLang("beautyFive_contentLable", {Html::plain(beauty.name)}));
    enableButton();
}

void BeautyPhoneBindView::enableButton() {
    // New data that arrives during the pause therefore cannot enable the button early.
    button_->setDisabled(act_.result >= BeautyConstants::PHONE_SIGN || pause_.running());
}

void BeautyPhoneBindView::verify() {
    const std::string code = code_->value();
    // Input of nothing but spaces counts as empty: it brings a notice and sends nothing.
    if (StringUtil::trim(code).empty())
        return FloatingNotice::showFailTip(ResourceStore::getLang("beautyFive_inputCheckText_fail"));
    // The message below takes the beauty's id from act_, which has to be there first.
    if (!hasAct())
        return;
    BeautyMessages::CG_BEAUTY_ACT_OP(
        act_.beautyId, BeautyConstants::EXTRA_PHONE_CALL,
        {{GamePropertyKeys::BEAUTY_PHONE_NUM, ""}, {GamePropertyKeys::BEAUTY_PHONE_CODE, code}});
    // The pause starts before enableButton, which asks whether it is running. After 1000 ms the
    // timer calls enableButton again.
    pause_.start();
    enableButton();
}
