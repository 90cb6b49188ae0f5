#pragma once
#include "core/data/Long64.h"

// What the client asks of the server about gems. An index is a slot of the player's bag; a socket is named by the
// position of its piece of equipment, its row and its column.
struct JewelMessages {
    static void CG_MERGE_JEWEL(int index); // what it would become
    static void CG_CONFIRM_MERGE_JEWEL(int index, int count);
    static void CG_TRANSFER_JEWEL(int index);                                    // which kinds it may become
    static void CG_CONFIRM_TRANSFER_JEWEL(int index, int count, int templateId); // of the new kind; 0: none chosen
    static void CG_INSERT_JEWEL(const Long64& generalId, int position, int row, int column, int index);
    static void CG_REMOVE_JEWEL(const Long64& generalId, int position, int row, int column);
    static void CG_OPEN_JEWEL_SLOT(const Long64& generalId, int position, int row, int column);
    static void CG_OPEN_JEWEL(const Long64& generalId); // asks for the colours of the general's gems
};
