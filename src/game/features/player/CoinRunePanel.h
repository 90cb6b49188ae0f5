/*
 * Answers each call through notBuilt with the method's name, and gives false for autoUseChecked.
 */
#pragma once
#include "game/frame/NotBuilt.h"

class CoinRunePanel : public UnbuiltView {
public:
    void setRuneInfo(int /*cost*/, int /*coinsPerUse*/) { notBuilt("CoinRunePanel::setRuneInfo"); }
    bool autoUseChecked() const {
        notBuilt("CoinRunePanel::autoUseChecked");
        return false;
    }
};
