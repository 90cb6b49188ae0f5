/*
 * Lays out what the result windows with a band have in common and greets the title as soon as it
 * is in place. A derived view calls write() or writeRecord() from its own constructor to fill the
 * banner; after a defeat the advice stands there until such a line pushes it below the band. The
 * button and a tap on the view both end in leave().
 */
#include "game/features/battle/results/BattleResultViewBase.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/NarrowText.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/features/battle/BattleReportParser.h"

BattleResultViewBase::BattleResultViewBase(bool hasWon)
    : alertBg(make<SkinBitmap>("alert_bg")),
      resultBg(make<SkinBitmap>(hasWon ? "battle_b2" : "battle_b1", "battle_resultBg")),
      titleImg(make<SkinBitmap>(hasWon ? "battle_txt_win_title" : "battle_txt_fail_title", "battle_title")),
      exitBtn(make<Button>("", "component_close_btn_light", "component_close_btn_up")), tipText(make<BaseTextField>()) {
    alertBg->setWidth(StageLayers::WIN_WIDTH);
    // The view itself is moved so that its band is in the middle. All parts inside are therefore
    // measured from the top of the band, not of the screen.
    setY((StageLayers::WIN_HEIGHT - alertBg->height()) / 2);
    centre(*resultBg);
    centre(*titleImg);
    exitBtn->setStyleName("battle_exit");
    exitBtn->setX(StageLayers::WIN_WIDTH - exitBtn->width() - 5);
    DisplayUtil::drawHitByRect(exitBtn, {-30, -5, 80, 80});
    exitBtn->clickCallBack = {this, [this] { leave(); }};
    // This is also the order from back to front.
    for (DisplayObject* part : std::initializer_list<DisplayObject*>{alertBg, resultBg, titleImg, exitBtn})
        add(part);
    // After a victory the advice exists but is not on display, so derived views can hide or move
    // it without asking who has won.
    if (!hasWon) {
        tipText->setStyleName("battle_battlefailTipTF");
        tipText->fitText(ResourceStore::getLang("battle_tipText"));
        centreOnBanner(*tipText);
        add(tipText);
    }
    greet(*titleImg, hasWon);
}

void BattleResultViewBase::showHudBars() {
    // The rectangle is moved up by the view's own y to cover the whole window: in a view at 200 it
    // starts at -200.
    DisplayUtil::drawRect(this, StageLayers::window().moved(0, -y()), 0.8);
}

void BattleResultViewBase::centreOnBanner(DisplayObject& text) {
    centre(text);
    text.setY(resultBg->y() + (resultBg->height() - text.height()) / 2);
}

void BattleResultViewBase::write(const std::string& style, const CountingText::Writer& text) {
    const auto field = make<CountingText>();
    // The order matters: style and text decide the size, narrow() limits it, and only then can the
    // line be centred.
    field->setStyleName(style);
    field->run(text, 0.3);
    narrow(*field, StageLayers::WIN_WIDTH_MIN - 40);
    centreOnBanner(*field);
    add(field);
    tipText->setY(alertBg->height() + 14); // it makes room
}

void BattleResultViewBase::write(const std::string& style, const std::string& html) {
    // A fixed line uses the same way as a counting one and ignores the number. The text is copied,
    // so the writer does not depend on the caller's string.
    write(style, [html](double) { return html; });
}

void BattleResultViewBase::writeRecord(const BattleReportParser& report) {
    const auto name = [](const Ref<BattleFighterData>& leader) {
        // Without a leader the name stays empty, and the line is written all the same.
        return StringUtil::styleStr(leader ? Html::plain(leader->name) : "", QualityColors::GOLD);
    };
    write("ArenaBattleResultUI_bonus", ResourceStore::getLang("arena_replayRecord", {name(report.getWinnerLeader()),
                                                                                     name(report.getLoserLeader())}));
}

Ref<Button> BattleResultViewBase::addLeaveButton(const std::string& key, const std::string& style) {
    const auto button = addButton(*this, style, key, {this, [this] { leave(); }});
    centre(*button);
    return button;
}
