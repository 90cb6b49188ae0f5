#pragma once
#include "core/ui/datagrid/DataGridRowBase.h"
#include "game/data/PropertyPair.h"

// One outcome of a batch: what the draug's lines would be.
struct DraugColorPropsRecord : DataGridRowBase {
    std::string color; // the grade of quality of each line: "3,0,1"
    std::vector<PropertyPair> props;
    int index = 0;         // among the outcomes; the server knows it by that
    std::string draugType; // of the draug

    static Ref<DraugColorPropsRecord> read(ByteReader& body) {
        const auto outcome = make<DraugColorPropsRecord>();
        outcome->color = body.readUTF();
        outcome->props = body.readList(PropertyPair::read);
        return outcome;
    }
};
