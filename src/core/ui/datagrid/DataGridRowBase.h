#pragma once
#include "runtime/base/Ref.h"

// A record that can be a row of a GridList.
struct DataGridRowBase : Object {
    // Whether both records tell of the same thing, such as the same guild, though one of them is newer. A list that is
    // filled anew finds its chosen record by this.
    virtual bool isSame(const DataGridRowBase& other) const { return this == &other; }
};
