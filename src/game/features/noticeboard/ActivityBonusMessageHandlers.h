#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of the rewards on the notice board.
class ActivityBonusMessageHandlers : public MessageHandlerBase {
public:
    ActivityBonusMessageHandlers();

private:
    void GC_NOTICE_BOARD_LIST(ByteReader& body);
    void GC_NOTICE_BOARD_ACTIVITY_LIST(ByteReader& body);
    void GC_NOTICE_BOARD_ACTIVITY_UPDATE(ByteReader& body);
    void GC_NOTICE_BOARD_ACTIVITY_STATUS(ByteReader& body);
};
