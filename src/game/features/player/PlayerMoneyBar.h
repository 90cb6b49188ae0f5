#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

#include <string>

class MoneyBarItem;
class MoneyBarNameItem;

// The strip at the top left of the HUD, with the player's name, level, money, stamina and battle force.
class PlayerMoneyBar : public Sprite, public IMouseBlocker {
public:
    // Bodies of the notification CLICK_BUYPHY. Only the first one is sent.
    static constexpr int BUYPHY = 0;
    static constexpr int ADDYUANBAO = 1;
    static constexpr int ADDCOIN = 2;

    PlayerMoneyBar();

    void setLevel(int level);
    void setPlayerName(const std::string& name);
    void setStamina(int current, int max = 200);
    void updateMoney(int coin, int yuanbao); // copper and gold
    void setBattleForce(int value);
    void clear(); // for the next player

private:
    const Ref<MoneyBarNameItem> nameItem_;
    const Ref<MoneyBarItem> tongqian_, yuanbao_, tili_, zhanli_;
};
