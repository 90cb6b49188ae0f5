#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of daily quests, and also of coin runes and of gifts for the time offline.
class DailyQuestMessageHandlers : public MessageHandlerBase {
public:
    DailyQuestMessageHandlers();

private:
    void GC_USE_CR_DETAIL(ByteReader& body);
    void GC_DQ_STATE(ByteReader& body);
    void GC_DQ_INFO(ByteReader& body);
    void GC_DQ_STAR_REWARD(ByteReader& body);
    void GC_DQ_TARGET_LIST(ByteReader& body);
    void GC_DQ_STATE_LIST(ByteReader& body);
    void GC_DQ_BONUS_ITEMS(ByteReader& body);
    void GC_OFFLINE_BONUS_ICON(ByteReader& body);
    void GC_OFFLINE_BONUS_ICON_CLEAR(ByteReader& body);
};
