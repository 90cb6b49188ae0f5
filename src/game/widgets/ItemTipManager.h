#pragma once
#include <string>

struct ItemInstanceRecord;

// Tells all about the item on which the player holds a finger, wherever that item is shown. Beside a piece of equipment
// from the bag, a second tip describes what the selected general wears in its place. The tip goes when the finger lets
// go. A tip that is too long for the screen can be scrolled, and stays until its button closes it.
class ItemTipManager {
public:
    // The bag, one of BagPackIds, decides what the last line says. For an item from a chat it is ItemTypes::CHAT, and
    // the line names its owner, and the next touch hides it.
    static void show(ItemInstanceRecord* item, int bagId, const std::string& ownerName = "");
    static void hide();
    static void stillHide(); // also a tip that has to be scrolled
    static bool isShowing();
};
