#pragma once
#include "game/features/eudemon/EudemonNameRecord.h"
#include "game/frame/NotBuilt.h"
#include "runtime/base/Callback.h"

// Asks how many items of a slot are to be merged.
class MergeCountDialog {
public:
    static void open(int /*slot*/, const std::string& /*infoKey*/, const EudemonNameRecord&,
                     const Callback<void(int slot, int count)>&) {
        notBuilt("MergeCountDialog::open");
    }
};
