#pragma once
#include "core/mvc/IController.h"
#include "game/features/tax/TaxFactorRecord.h"

#include <vector>

// The player can send his generals to levy taxes, a few times a day. Each one is away for a while then.
class TaxLevyController : public IController {
public:
    void openLevy(); // the window opens with the server's answer

    // ---- What the server says

    void showLevyPanel(int chancePrice, const std::vector<TaxFactorRecord>& grades);
    void onLevySuccess();

private:
};
