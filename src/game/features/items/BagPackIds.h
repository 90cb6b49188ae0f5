#pragma once
#include "runtime/base/Ref.h"

#include <map>
#include <string>

class ItemCell;

// The bags in which items lie. Two of them have the same number.
struct BagPackIds {
    static constexpr int PRIM = 1; // the player's bag
    static constexpr int STORE = 2;
    static constexpr int PET_EQUIP = 3; // what a general wears; the slot is one of EquipPositions
    static constexpr int BUYBACK = 4;
    static constexpr int FATESLOT = 5;     // fates
    static constexpr int PET_FATESLOT = 6; // fates of a general
    static constexpr int HUNTFATE = 7;
    static constexpr int FENGLING = 8;             // draugs
    static constexpr int PET_FENGLING = 9;         // draugs that are worn
    static constexpr int WEAPON_SKILL = 10;        // skill stones
    static constexpr int PET_WEAPON_SKILL = 11;    // skill stones that are set in weapons
    static constexpr int WEAPON_FALLDOWN = 12;     // divine weapons and their pieces
    static constexpr int WEAPON_FALLDOWN_PET = 13; // divine weapons of a general
    static constexpr int FASHION = 14;             // what a general wears for his looks
    static constexpr int GEMSTONE = 14;            // the sockets of a piece of equipment

    // The server knows nothing of these: they tell the cells of a window apart.
    static constexpr int NONE = -1;            // a cell of no bag: it has no menu
    static constexpr int CUR_OPEN_PACK = NONE; // the divine weapon that is made stronger
    static constexpr int MERGE = 10000;
    static constexpr int STAGE = 10001;
    static constexpr int SHOP = 10002;
    static constexpr int GEMSTONE_EQUIP = 10003;

    // The cells whose item the player cannot use before a higher level, by bag and slot ("1_12").
    static std::map<std::string, Weak<ItemCell>> NEED_LEVEL_ITEM;
    static void updateLevel(); // the player's level has changed
};
