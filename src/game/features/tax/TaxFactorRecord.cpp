/*
 * Reads one levy grade from a message, so the reads must keep their order.
 */
#include "game/features/tax/TaxFactorRecord.h"

TaxFactorRecord TaxFactorRecord::read(ByteReader& body) {
    TaxFactorRecord grade;
    grade.type = body.readByte();
    grade.cropFactor = body.readFloat();
    grade.expFactor = body.readFloat();
    grade.yuanbao = body.readInt();
    return grade;
}
