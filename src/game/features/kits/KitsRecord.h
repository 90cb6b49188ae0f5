#pragma once
#include "core/ui/datagrid/DataGridRowBase.h"
#include "game/data/ItemInstanceRecord.h"

#include <string>
#include <vector>

// How the player stands with a bonus bag.
enum KitsStatus {
    KITSING = 1,      // the task is under way
    KITSCOMPLETE = 2, // the items can be claimed
    GETEDAWARD = 3,   // the player has had them
};

// A bonus bag: a task, and the items for it.
struct KitsRecord : DataGridRowBase {
    int goalId = 0;
    std::string title;
    std::string subTitle;
    std::string desc;
    int status = 0;      // KitsStatus, or another number of the server's
    int knownStatus = 0; // the last KitsStatus that it had
    std::vector<Ref<ItemInstanceRecord>> awards;

    static Ref<KitsRecord> read(ByteReader& body);
    void setStatus(int reported);
    // An award reads "12=5" for five items of kind 12. A damaged one is left out.
    static std::vector<Ref<ItemInstanceRecord>> parseAwards(const std::vector<std::string>& texts);
};
