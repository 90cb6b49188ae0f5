#pragma once
#include "core/ui/datagrid/DataGridRowBase.h"
#include "game/data/ItemInstanceRecord.h"

#include <string>
#include <vector>

// A bonus bag: a task, and the items that it brings.
struct KitsRecord : DataGridRowBase {
    enum Status { KITSING = 1, KITSCOMPLETE = 2, GETEDAWARD = 3 }; // under way, done, and paid out

    int goalId = 0;
    std::string title;
    std::string subTitle;
    std::string desc;
    int status = 0;
    std::vector<Ref<ItemInstanceRecord>> awards;

    static Ref<KitsRecord> read(ByteReader& body);
    // Each award is written "12=5": five of kind 12. One that is not is left out.
    static std::vector<Ref<ItemInstanceRecord>> parseAwards(const std::vector<std::string>& texts);
};
