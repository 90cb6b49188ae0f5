#pragma once
#include "game/data/ItemInstanceRecord.h"
#include "runtime/base/Callback.h"

#include <string>
#include <vector>

struct ItemTemplateRecord;

// The divine weapons that the player has, and the pieces that make them stronger. The server is asked for each kind
// that the client does not know yet.
struct ShenbingItems {
    using Items = std::vector<Ref<ItemInstanceRecord>>;
    using Known = Callback<void(const Ref<ItemTemplateRecord>&)>; // the server has told about an unknown kind

    // The bag, the best colours first, and within a colour weapons before pieces. Things of an unknown kind come last.
    static Items sortedBag(const Known& known);

    struct Weapon {
        Ref<ItemInstanceRecord> item;
        std::string label; // the name in the colour of its grade, and who wears the weapon
    };
    // First the weapons that generals wear, then those in the bag.
    static std::vector<Weapon> weapons(const Known& known = {});
    static Items pieces();
    static int universalPieces();         // how many pieces fit any weapon; they lie in no bag
    static int universalCost(int colour); // how many of them a weapon takes for a level

    static std::string nameOf(const ItemTemplateRecord& kind); // in its colour
    static Ref<ItemTemplateRecord> kindOf(const ItemInstanceRecord& item, const Known& known = {});
};
