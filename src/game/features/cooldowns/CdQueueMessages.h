#pragma once

// What a player asks of a queue, by its type and index. The server answers with the queue as it is then.
struct CdQueueMessages {
    static void CG_QUICK_CD(int type, int index); // ends its wait for gold
    static void CG_OPEN_CD(int type, int index);  // buys it
};
