#pragma once
#include "core/ui/core/Button.h"

class MoneyAmountText;

// One figure of the money bar, with its sign: coins, gold, stamina or battle force. A tap is the shortest way to more
// of it; while it is held it says what it is.
class MoneyBarItem : public Button {
public:
    enum Kind { COINS, GOLD, STAMINA, BATTLE_FORCE };

    explicit MoneyBarItem(Kind kind);

    void setAmount(int amount); // of money: flashes when it changes
    void setValue(const std::string& text);
    void clear();

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    std::string tip() const;
    static void buyStamina();

    const Kind kind_;
    Ref<MoneyAmountText> amountText_; // of money,
    Ref<BaseTextField> valueText_;    // of all else
};
