#pragma once
#include "core/mvc/IController.h"
#include "game/features/tax/TaxFactorRecord.h"

#include <vector>

// The player sends one of his generals to levy taxes, some times a day. Each of them is away for a while afterwards.
class TaxLevyController : public IController {
public:
    // ---- What the server says

    void showLevyPanel(int chancePrice, const std::vector<TaxFactorRecord>& grades);
    void onLevySuccess();
};
