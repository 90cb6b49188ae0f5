#pragma once
#include "game/features/cd/CdRecord.h"
#include "game/frame/NotBuilt.h"

class TaxPanel : public UnbuiltView {
public:
    void onTaxCounterChange() { notBuilt("TaxPanel::onTaxCounterChange"); }
    void onCdChange(const Ref<CdRecord>&) { notBuilt("TaxPanel::onCdChange"); }
};
