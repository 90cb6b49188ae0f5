#pragma once

// A draug lies in a slot of a bag. It is refined once or in a batch, see DraugSiftTypes.
struct DraugMessages {
    static void CG_DRAUG_ACTIVE_PROP(int bagId, int index); // its next line
    static void CG_DRAUG_LOCK_PROP(int bagId, int index, int line, bool isLocked, int siftType);
    static void CG_DRAUG_SIFT_PROP(int bagId, int index, int siftType);
    static void CG_DRAUG_SAVE_PROP(int bagId, int index, int resultIndex); // keeps one result of a batch,
    static void CG_CLOSE_BATCH_PANEL();                                    // or none of them
};
