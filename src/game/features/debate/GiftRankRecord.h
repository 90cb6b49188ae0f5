#pragma once
#include "core/data/Long64.h"
#include "core/ui/datagrid/DataGridRowBase.h"

// A row of the ranking, by its place in the list.
struct GiftRankRecord : DataGridRowBase {
    int index = 0; // the rank; the window counts
    Long64 uid;
    std::string name;
    int level = 0;
    int giftVal = 0;

    static Ref<GiftRankRecord> read(ByteReader& body) {
        const auto record = make<GiftRankRecord>();
        record->uid = Long64::read(body);
        record->name = body.readUTF();
        record->level = body.readInt();
        record->giftVal = body.readInt();
        return record;
    }
};
