#pragma once

// The server knows a draug by its bag and slot. DraugSiftTypes says whether it is refined once or in a batch.
struct DraugMessages {
    static void CG_DRAUG_ACTIVE_PROP(int bagId, int index); // wakes the draug's next line
    static void CG_DRAUG_LOCK_PROP(int bagId, int index, int line, bool isLocked, int siftType);
    static void CG_DRAUG_SIFT_PROP(int bagId, int index, int siftType);
    static void CG_DRAUG_SAVE_PROP(int bagId, int index, int resultIndex); // keeps one outcome of a batch
    static void CG_CLOSE_BATCH_PANEL();                                    // drops all outcomes
};
