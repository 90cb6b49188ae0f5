#pragma once

struct TaxMessages {
    static void CG_TAX_ACTION(); // the answer opens the levy
};
