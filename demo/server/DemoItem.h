#pragma once
#include "core/data/Long64.h"

#include <array>
#include <map>
#include <string>
#include <vector>

// An item, or a stack of them, of the stand-in server.
struct DemoItem {
    int kind = 0;
    int amount = 1;
    int level = 0;         // of enhancement
    int id = 0;            // no other item has it
    bool isHidden = false; // a fashion that its general wears unseen
    int wear = 60;         // days that a fashion will last
    int stone = 0;         // the kind of the skill stone in a weapon
    int weapon = 0;        // the id of the weapon that such a stone is in
    // The sockets of equipment, two of the sky and two of the land: a kind of gem, 1 for an open one, 0 for a locked
    // one.
    using Gems = std::array<int, 4>;
    Gems gems{1, 0, 1, 0};
    int oil = 0; // how often a piece of equipment was oiled

    int forgePrice() const { return 300 * (level + 1); } // of the next level
};

// A fate of the player or of one of his generals.
struct DemoFate {
    int kind = 0;
    int exp = 0;
    int id = 0; // no other fate has the same
};

// One line of a draug.
struct DemoDraugLine {
    int key = 0; // the property that it raises, of GamePropertyKeys
    int value = 0;
    int grade = 0; // the grade of its quality
};

struct DemoDraug {
    int kind = 0;
    int id = 0;                         // no other item has the same
    std::vector<DemoDraugLine> lines{}; // the lines that are awake
    int locks = 0;                      // a bit for each line
    int general = 0;                    // in whose weapon it lives
};

// All bags of an account, by their number in BagPackIds and, where each general has his own, by him.
template <class Thing> class DemoBags {
public:
    using Slots = std::map<int, Thing>;
    Slots& of(int bag, const Long64& owner) { return all[std::to_string(bag) + " " + std::to_string(owner.bits)]; }

    std::map<std::string, Slots> all;
};
