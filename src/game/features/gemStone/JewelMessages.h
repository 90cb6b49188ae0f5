#pragma once

// What the client asks of the server about gems.
class JewelMessages {
public:
    static void CG_MERGE_JEWEL(int index); // a slot of the player's bag, as below
    static void CG_TRANSFER_JEWEL(int index);
};
