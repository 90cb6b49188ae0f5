#pragma once
#include "game/frame/NotBuilt.h"

class TaxPanel : public UnbuiltView {
public:
    void onTaxCounterChange() { notBuilt("TaxPanel::onTaxCounterChange"); }
};
