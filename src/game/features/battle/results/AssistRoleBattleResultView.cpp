/*
 * Builds a window around a band in the middle of the screen: title, one text and a button. A
 * victory lists the gains, a defeat shows a general text instead. The button and the mask behind
 * it both end in leave(), which in turn calls onLeft() to open the role window.
 */
#include "game/features/battle/results/AssistRoleBattleResultView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "game/features/battle/BattleResultData.h"
#include "game/features/role/RolePanel.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/ModalClickMask.h"

AssistRoleBattleResultView::AssistRoleBattleResultView(const BattleResultData& result) {
    const bool hasWon = result.hasWon();
    // Added first, so it lies under everything else and the button still gets its own taps. A
    // second tap does no harm, since leave() does nothing once the window has gone.
    add(make<ModalClickMask>(Callback<void()>{this, [this] { leave(); }}));
    const auto bg = make<SkinBitmap>("component_bg_sysPropBg");
    bg->setWidth(StageLayers::WIN_WIDTH);
    // The band must have its place before the rest, because title and button are measured from its
    // edges and the text from the title.
    bg->setY((StageLayers::WIN_HEIGHT - bg->height()) / 2);
    add(bg);

    const auto title = make<SkinBitmap>(hasWon ? "battle_txt_win_title" : "battle_txt_fail_title");
    title->setPosition((StageLayers::WIN_WIDTH - title->width()) / 2, bg->y() + 8);
    add(title);

    const auto text = BaseTextField::styled("assistRoleBattleResultUI_bonus");
    text->setWidth(400);
    text->fitHtml(hasWon ? ResourceStore::getHtmlLang("assistRoleBattleBonus",
                                                      {Html::plain(result.cultivatePet), result.maxHpBonus,
                                                       Html::plain(result.cultivateLevel)})
                         : ResourceStore::getHtmlLang("matrix_battleFailText"));
    // Centred by the width of the letters, not of the field: a text 200 wide in a window of 1000
    // starts at 400.
    text->setPosition((StageLayers::WIN_WIDTH - text->textWidth()) / 2, title->y() + title->height() + 10);
    add(text);

    const auto ok = make<Button>(ResourceStore::getLang("battle_yesBtn"));
    ok->setPosition((StageLayers::WIN_WIDTH - ok->width()) / 2, bg->y() + bg->height() - ok->height() - 20);
    ok->clickCallBack = {this, [this] { leave(); }};
    add(ok);
    // Comes last, because greet() takes the title's present place as the goal of its movement and
    // plays the flash on its parent.
    greet(*title, hasWon);
}

// Runs after EXIT_BATTLE has been sent, and only if this call of leave() was the one that closed
// the window.
void AssistRoleBattleResultView::onLeft() {
    views().role().show();
}
