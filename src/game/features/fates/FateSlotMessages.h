#pragma once

// An index is a slot of the bag of hunted fates.
struct FateSlotMessages {
    static void CG_START_HUNTFATE(); // once after each login
    static void CG_HUNT_FATE(int hunterIndex);
    static void CG_AUTO_HUNT();
    static void CG_CALL_HUNTER();
    static void CG_GET_FATESLOT(int index);
    static void CG_GETALL_FATESLOT();
    static void CG_SELL_FATESLOT(int index);
    static void CG_SELLALL_FATESLOT();
    static void CG_SWALLOWALL_FATESLOT();
    static void CG_FATESLOT_DEBRIS_PANEL();
    static void CG_FATESLOT_DEBRIS_EXCHAGE(int templateId); // the fate that the debris shall become
};
