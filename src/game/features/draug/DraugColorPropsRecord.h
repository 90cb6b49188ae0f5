#pragma once
#include "core/ui/datagrid/DataGridRowBase.h"
#include "game/data/PropertyPair.h"

// One outcome of a batch: the lines that the draug would have.
struct DraugColorPropsRecord : DataGridRowBase {
    std::string color; // the grade of quality of each line: "3,0,1"
    std::vector<PropertyPair> props;
    int index = 0;         // the outcome's place in the server's list, by which the server knows it
    std::string draugType; // one of DraugColorTypes

    static Ref<DraugColorPropsRecord> read(ByteReader& body) {
        const auto outcome = make<DraugColorPropsRecord>();
        outcome->color = body.readUTF();
        outcome->props = body.readList(PropertyPair::read);
        return outcome;
    }
};
