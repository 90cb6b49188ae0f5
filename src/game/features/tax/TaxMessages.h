#pragma once
#include "core/data/Long64.h"

// What the client asks of the levy of taxes.
struct TaxMessages {
    static void CG_TAX_ACTION();                                 // the answer opens the levy
    static void CG_TAX_BEGIN(const Long64& generalId, int type); // a TaxFactorRecord's type
    static void CG_TAX_PURCHASE_CHANCE();
};
