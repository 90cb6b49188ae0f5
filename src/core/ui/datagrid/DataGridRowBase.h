#pragma once
#include "runtime/base/Ref.h"

// A record that can be a row of a GridList.
struct DataGridRowBase : Object {
    // Whether the other record, perhaps one that has come later, tells of the same thing: the same guild, the same
    // member. By this a list finds its chosen row again when it is filled anew.
    virtual bool isSame(const DataGridRowBase& other) const { return this == &other; }
};
