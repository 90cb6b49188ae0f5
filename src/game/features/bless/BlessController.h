#pragma once
#include "core/mvc/IController.h"
#include "game/features/bless/BlessBonusItemRecord.h"
#include "game/features/bless/BlessGifts.h"

#include <string>
#include <vector>

// Whoever burns incense is blessed with gifts. Which item the incense is, the server says.
class BlessController : public IController {
public:
    int incenseCount() const; // that the player has

    // ---- What the server says

    void setBlessInfo(int incenseId, const BlessGifts& gifts);
    void setBlessNotice(const std::vector<std::string>& lines);
    void setBlessResult(int kind, const std::vector<BlessBonusItemRecord>& items);

    void clear() override { blessItemId_ = 0; }

private:
    int blessItemId_ = 0;
};
