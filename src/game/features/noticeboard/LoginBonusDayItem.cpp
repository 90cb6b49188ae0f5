/*
 * Shows one day of the login bonus as a coin with words below it that tell whether the reward is
 * taken, ready or still to come. setData works out the state once and onClick relies on it, so
 * setData has to run before the first tap and again whenever the counter changes.
 */
#include "game/features/noticeboard/LoginBonusDayItem.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

LoginBonusDayItem::LoginBonusDayItem()
    : coin_(make<SkinBitmap>("noticeboard_coin1_2")), border_(make<SkinBitmap>("component_grid_border128")),
      text_(BaseTextField::styled("NoticeBoard_LoginBoundsItem_bounds")) {
    add(make<SkinBitmap>("component_grid_bg128"));
    add(coin_);
    add(border_);
    text_->setY(SIZE);
    add(text_);
}

void LoginBonusDayItem::setData(const Ref<NoticeBoardEntryRecord>& day, int loginBonusTimes) {
    data_ = day;
    isClaimable_ = day->isClaimable(loginBonusTimes);
    const bool isTaken = day->status == NoticeBoardStates::GETED;
    if (isTaken || isClaimable_)
        text_->singleLineHtml(ResourceStore::getHtmlLang(isTaken ? "GetedAward" : "clickGetAward"));
    else
        text_->singleLineHtml(ResourceStore::getHtmlLang("unGetedAward", {day->name}));
    // Centred below the picture after the words are set: a text 100 wide gets x 14, and one wider
    // than 128 sticks out equally on both sides.
    text_->setX((SIZE - text_->width()) / 2);
    coin_->setBg(isTaken ? "noticeboard_coin1_1" : "noticeboard_coin1_2");
}

void LoginBonusDayItem::onClick() {
    if (isClaimable_)
        claimCallBack(NoticeBoardTypes::LOGIN, data_->bonusId);
    // Not an else: a tap that claims shows the tip too.
    if (!data_->tipContent.empty())
        ToolTip::showPos(data_->tipContent, border_);
}

void LoginBonusDayItem::hideLongPressTip() {
    ToolTip::hide();
}
