/*
 * Declares one method for each quest message of the server. They are private because they are
 * reached through the opcodes that the constructor registers, and each reads its own body, except
 * for the empty one.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of quests.
class QuestMessageHandlers : public MessageHandlerBase {
public:
    QuestMessageHandlers();

private:
    void GC_QUEST_ACCEPT_DIALOG(ByteReader& body);
    void GC_ACCEPTABLE_QUEST_UPDATE(ByteReader& body);
    void GC_DOING_QUEST_UPDATE(ByteReader& body);
    void GC_ACCEPTABLE_QUEST_LIST(ByteReader& body);
    void GC_DOING_QUEST_LIST(ByteReader& body);
    void GC_QUEST_FINISH_DIALOG(ByteReader& body);
    void GC_QUEST_ACK(ByteReader&) {} // the quest's own messages follow
    void GC_QUEST_ACCEPTED(ByteReader& body);
    void GC_QUEST_REMOVED(ByteReader& body);
    void GC_QUEST_PROGRESS(ByteReader& body);
};
