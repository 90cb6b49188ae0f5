/*
 * Draws one figure of the money bar and carries out what a tap on it means. The kind given at
 * construction picks the pictures and the tip text from LOOKS and decides which of two text fields
 * exists: a MoneyAmountText for coins and gold, a plain field for stamina and battle force. The
 * setters, clear and tip rely on that choice. Taps go on to other controllers, windows or a
 * notification, and nothing here changes a figure by itself.
 */
#include "game/features/player/MoneyBarItem.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/ui/txt/MoneyAmountText.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/dailyquest/DailyQuestController.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/PlayerMoneyBar.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/vip/VipPanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/frame/ViewManager.h"
#include "mobile/MobilePlatformUtils.h"

namespace {

struct Look {
    const char* up;
    const char* down;
    const char* textKey;
    int textY;
};

// Indexed by Kind, so the rows must stand in the order of that enum: LOOKS[2] is STAMINA, with
// main_tilibtn. A new kind needs its row at the same place.
constexpr Look LOOKS[] = {{"main_coin_3", "main_coin_3_down", "currency_2", 0},
                          {"main_yuanbaobtn", "main_yuanbaobtndown", "currency_1", 0},
                          {"main_tilibtn", "main_tilibtndown", "moneyui_tili", 0},
                          {"main_zhanlibtn", "main_zhanlibtndown", "moneyui_zhanli", 5}};

} // namespace

MoneyBarItem::MoneyBarItem(Kind kind) : Button("", LOOKS[kind].up, LOOKS[kind].down), kind_(kind) {
    // The width of the picture is the x of the figure, which puts the text to the right of the
    // sign.
    const double x = image->width();
    if (kind == COINS || kind == GOLD) {
        amountText_ = make<MoneyAmountText>();
        amountText_->setStyleName("main_moneyText");
        amountText_->setX(x);
        add(amountText_);
    } else {
        valueText_ = BaseTextField::styled("main_text");
        valueText_->setPosition(x, valueText_->y() + LOOKS[kind].textY);
        add(valueText_);
    }
    // Comes last, so that the height of the whole item is asked when the text is already in it.
    image->setY((height() - image->height()) / 2);
}

// Only for COINS and GOLD: for the other kinds amountText_ was never made and the reference is
// empty. setValue has the opposite rule.
void MoneyBarItem::setAmount(int amount) {
    amountText_->flickerNum(amount);
}

void MoneyBarItem::setValue(const std::string& text) {
    valueText_->setText(text);
}

void MoneyBarItem::clear() {
    if (amountText_)
        amountText_->clear();
    else
        setValue("");
}

void MoneyBarItem::onClick() {
    switch (kind_) {
    case COINS:
        return controllers().dailyTask().requestCoinRuneDetail();
    case GOLD:
        if (!MobilePlatformUtils::VIP_CLOSE())
            views().recharge().toggle();
        return;
    case STAMINA:
        return buyStamina();
    case BATTLE_FORCE:
        return controllers().playerProps().openBattleForceGuide();
    }
}

void MoneyBarItem::buyStamina() {
    // The right to the feature is checked before the count, so a player without it gets that
    // message even when his count is zero as well.
    if (!FeatureGate::isVisable(FunctionRightIds::BUY_STAMINA))
        return FloatingNotice::showImportantTip("No Permission");
    // The counter holds what is left for today, not what is used: 1 still lets the purchase
    // through, 0 stops it.
    if (controllers().dailyCounter().times(DailyCounterTypes::BUY_STAMINA) <= 0)
        return FloatingNotice::showImportantTip("You have reached the limit");
    NotificationBus::sendNotification(NotificationIds::CLICK_BUYPHY, PlayerMoneyBar::BUYPHY);
}

// Joins the name of the figure, a colon and the figure as it stands in the text field. Coins of
// 500 give the text of currency_2, then ":500"; while COIN_RUNE has times left, currency_3 takes
// the place of currency_2.
std::string MoneyBarItem::tip() const {
    std::string key = LOOKS[kind_].textKey;
    if (kind_ == COINS && controllers().dailyCounter().times(DailyCounterTypes::COIN_RUNE) > 0)
        key = "currency_3"; // says also that a tap brings more
    return ResourceStore::getHtmlLang(key) + ":" +
           (amountText_ ? std::to_string(amountText_->num()) : valueText_->text());
}

void MoneyBarItem::showLongPressTip() {
    Button::showLongPressTip();
    ToolTip::show(tip());
}

void MoneyBarItem::hideLongPressTip() {
    Button::hideLongPressTip();
    ToolTip::hide();
}
