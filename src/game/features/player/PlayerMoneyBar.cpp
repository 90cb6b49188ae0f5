/*
 * Lines up the name plate and the four figures from left to right and passes each value to the
 * item that shows it. Coins and gold go through setAmount as numbers; stamina and battle force go
 * through setValue as ready text, because those items own a different kind of text field.
 */
#include "game/features/player/PlayerMoneyBar.h"

#include "core/ui/img/SkinBitmap.h"
#include "game/features/player/MoneyBarItem.h"
#include "game/features/player/MoneyBarNameItem.h"

namespace {

constexpr int OVERLAP = 10; // of two neighbours

} // namespace

PlayerMoneyBar::PlayerMoneyBar()
    : nameItem_(make<MoneyBarNameItem>()), tongqian_(make<MoneyBarItem>(MoneyBarItem::COINS)),
      yuanbao_(make<MoneyBarItem>(MoneyBarItem::GOLD)), tili_(make<MoneyBarItem>(MoneyBarItem::STAMINA)),
      zhanli_(make<MoneyBarItem>(MoneyBarItem::BATTLE_FORCE)) {
    add(make<SkinBitmap>("main_lefttopbg"));
    add(nameItem_);
    double x = nameItem_->image->width();
    // Each item starts 10 before the end of the last one and is centred on the height of the name
    // plate. After a plate 150 wide, an item of 80 stands at 150 and the next at 150 + 80 - 10 =
    // 220.
    for (const Ref<MoneyBarItem>& item : {tongqian_, yuanbao_, tili_, zhanli_}) {
        item->setPosition(x, (nameItem_->image->height() - item->height()) / 2);
        add(item);
        x += item->width() - OVERLAP;
    }
}

void PlayerMoneyBar::setLevel(int level) {
    nameItem_->setLevel(level);
}

void PlayerMoneyBar::setPlayerName(const std::string& name) {
    nameItem_->setPlayerName(name);
}

void PlayerMoneyBar::setStamina(int current, int max) {
    // 80 of 200 is shown as "80/200".
    tili_->setValue(std::to_string(current) + "/" + std::to_string(max));
}

void PlayerMoneyBar::updateMoney(int coin, int yuanbao) {
    tongqian_->setAmount(coin);
    yuanbao_->setAmount(yuanbao);
}

void PlayerMoneyBar::setBattleForce(int value) {
    zhanli_->setValue(std::to_string(value));
}

void PlayerMoneyBar::clear() {
    nameItem_->clear();
    for (const Ref<MoneyBarItem>& item : {tongqian_, yuanbao_, tili_, zhanli_})
        item->clear();
}
