#pragma once
#include "core/ui/core/Button.h"

class MoneyAmountText;

// One figure of the money bar, with its sign: coins, gold, stamina or battle force. A tap is the shortest way to more
// of them. While a finger holds the figure, a tip names it.
class MoneyBarItem : public Button {
public:
    enum Kind { COINS, GOLD, STAMINA, BATTLE_FORCE };

    explicit MoneyBarItem(Kind kind);

    void setAmount(int amount);             // for coins and gold; a change flashes
    void setValue(const std::string& text); // for the two others
    void clear();

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    std::string tip() const;
    static void buyStamina();

    const Kind kind_;
    Ref<MoneyAmountText> amountText_; // only for coins and gold
    Ref<BaseTextField> valueText_;    // only for the two others
};
