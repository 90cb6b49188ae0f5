#pragma once
#include "core/data/Long64.h"

// One open position of a formation, and who stands there.
struct ArrayMemberRecord {
    static constexpr int SUBPOS = 100; // where the substitute waits; the others are 0 to 8

    Long64 petUid; // none: it is free
    int position = 0;

    static ArrayMemberRecord read(ByteReader& body) {
        const Long64 petUid = Long64::read(body);
        return {petUid, body.readInt()};
    }
    void write(ByteWriter& body) const { body.write(petUid).writeInt(position); }
};
