#pragma once
#include "core/mvc/IView.h"
#include "runtime/base/Callback.h"

class CoinRuneDialog;
struct Offer;

// Coin runes turn gold into coins, a few times a day, and each one costs more than the one before. The dialog lies
// above whatever window is open. Its messages are in dailyquest/DailyQuestMessages.
class CoinRunePanel : public IView {
public:
    CoinRunePanel();

    void setRuneInfo(int cost, int coinsPerUse); // of the next rune, as the server has said
    void show() override;                        // nothing when none are left today
    void close() override;
    bool autoUseChecked() const; // the player wants to use all runes that are left today

private:
    void use(const Callback<Offer()>& offer);
    Offer one() const;
    Offer several(const Callback<void()>& request) const;

    const Ref<CoinRuneDialog> dialog_;
    int perBonus_ = 0; // coins for each rune
};
