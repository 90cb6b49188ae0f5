#pragma once
#include <string>

struct ItemInstanceRecord;

// All about the one item that the player holds a finger on, wherever it is. Beside a piece of equipment from his bag
// stands what the selected general wears in its place. It goes with the finger, unless it is so long that it has to be
// scrolled: then it stays until its button closes it.
class ItemTipManager {
public:
    // The bag, one of BagPackIds, decides what the last line says. For an item from a chat it is ItemTypes::CHAT, and
    // the line names its owner, and the next touch hides it.
    static void show(ItemInstanceRecord* item, int bagId, const std::string& ownerName = "");
    static void hide();
    static void stillHide(); // also a tip that has to be scrolled
    static bool isShowing();
};
