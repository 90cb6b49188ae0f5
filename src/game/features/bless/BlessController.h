#pragma once
#include "core/mvc/IController.h"
#include "game/features/bless/BlessBonusItemRecord.h"
#include "game/features/bless/BlessGifts.h"

#include <string>
#include <vector>

// Whoever burns incense at the shrine is blessed with gifts. The server says which item serves as incense.
class BlessController : public IController {
public:
    int incenseCount() const;        // how many sticks the player has
    std::vector<std::string> notice; // the last news of the shrine, which may come before the player's first visit

    // ---- What the server says

    void setBlessInfo(int incenseId, const BlessGifts& gifts);
    void setBlessNotice(const std::vector<std::string>& lines);
    void setBlessResult(int kind, const std::vector<BlessBonusItemRecord>& items);

    void clear() override;

private:
    int blessItemId_ = 0;
};
