#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/base/Ref.h"

// One grade of the levy. A higher one brings more.
struct TaxFactorRecord {
    int type = 0;          // FunctionRightIds::TAX_GENERAL ... TAX_DIAMOND
    double cropFactor = 0; // for each level of the general
    double expFactor = 0;  // for each level of the player
    int yuanbao = 0;       // the price in gold, 0 where the grade is free

    static TaxFactorRecord read(ByteReader& body);
};
