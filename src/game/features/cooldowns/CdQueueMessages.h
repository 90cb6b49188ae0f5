#pragma once

// What the client asks of a queue, which it names by type and index. The server answers with the queue's new state.
struct CdQueueMessages {
    static void CG_QUICK_CD(int type, int index); // ends the wait, for gold
    static void CG_OPEN_CD(int type, int index);  // buys the queue
};
