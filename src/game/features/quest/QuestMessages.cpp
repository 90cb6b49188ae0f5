/*
 * Sends the player's requests about quests, each as an opcode with the quest id as its whole body;
 * no list of quests is changed here.
 */
#include "game/features/quest/QuestMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void QuestMessages::CG_ACCEPT_QUEST(int questId) {
    NetworkFacade::instance().send(OpcodeTable::CG_ACCEPT_QUEST, ByteWriter().writeInt(questId));
}

void QuestMessages::CG_FINISH_QUEST(int questId) {
    NetworkFacade::instance().send(OpcodeTable::CG_FINISH_QUEST, ByteWriter().writeInt(questId));
}

void QuestMessages::CG_GIVE_UP_QUEST(int questId) {
    NetworkFacade::instance().send(OpcodeTable::CG_GIVE_UP_QUEST, ByteWriter().writeInt(questId));
}
