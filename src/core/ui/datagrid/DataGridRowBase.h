#pragma once
#include "runtime/base/Ref.h"

// A record that can be a row of a GridList.
struct DataGridRowBase : Object {};
