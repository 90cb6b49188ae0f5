#pragma once
#include "core/mvc/IView.h"

class CoinRuneDialog;

// Exchanges gold for coins, a few times a day. The dialog lies above whatever window is open.
class CoinRunePanel : public IView {
public:
    CoinRunePanel();

    void setRuneInfo(int cost, int coinsPerUse); // of the next one, as the server has said
    void show() override;                        // while there are any left today
    void close() override;
    bool autoUseChecked() const;

private:
    void use();
    void askForBatch();
    void useBatch();
    int batchCount() const;
    int batchCost() const;

    const Ref<CoinRuneDialog> dialog_;
    int perBonus_ = 0;
    int curTime_ = 0; // left today
    int totalTimes_ = 0;
};
