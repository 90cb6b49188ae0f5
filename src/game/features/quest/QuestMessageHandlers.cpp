/*
 * Takes the server's messages about quests apart and passes their content to the quest controller.
 * The constructor ties each opcode to a method, and that method reads the body in the order in
 * which it was written and makes one call. No quest is kept here, so the rules for lists and
 * dialogs are all in the controller.
 */
#include "game/features/quest/QuestMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/quest/QuestController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

QuestController& quests() {
    return controllers().quest();
}

} // namespace

// A new message needs its line here besides its method, or the method is not called.
QuestMessageHandlers::QuestMessageHandlers() {
    on(OpcodeTable::GC_QUEST_ACCEPT_DIALOG, &QuestMessageHandlers::GC_QUEST_ACCEPT_DIALOG);
    on(OpcodeTable::GC_ACCEPTABLE_QUEST_UPDATE, &QuestMessageHandlers::GC_ACCEPTABLE_QUEST_UPDATE);
    on(OpcodeTable::GC_DOING_QUEST_UPDATE, &QuestMessageHandlers::GC_DOING_QUEST_UPDATE);
    on(OpcodeTable::GC_ACCEPTABLE_QUEST_LIST, &QuestMessageHandlers::GC_ACCEPTABLE_QUEST_LIST);
    on(OpcodeTable::GC_DOING_QUEST_LIST, &QuestMessageHandlers::GC_DOING_QUEST_LIST);
    on(OpcodeTable::GC_QUEST_FINISH_DIALOG, &QuestMessageHandlers::GC_QUEST_FINISH_DIALOG);
    on(OpcodeTable::GC_QUEST_ACK, &QuestMessageHandlers::GC_QUEST_ACK);
    on(OpcodeTable::GC_QUEST_ACCEPTED, &QuestMessageHandlers::GC_QUEST_ACCEPTED);
    on(OpcodeTable::GC_QUEST_REMOVED, &QuestMessageHandlers::GC_QUEST_REMOVED);
    on(OpcodeTable::GC_QUEST_PROGRESS, &QuestMessageHandlers::GC_QUEST_PROGRESS);
}

// The values are read into locals first because C++ does not fix the order in which arguments are
// evaluated. Only the last read may stand in the call itself, as nothing is left to be mixed up
// with it.
void QuestMessageHandlers::GC_QUEST_ACCEPT_DIALOG(ByteReader& body) {
    const std::string text = body.readUTF();
    const int exp = body.readInt();
    const int coin = body.readInt();
    quests().showAcceptDialog(text, exp, coin, body.readInt());
}

// Carries a list, though it is an update: several quests can become acceptable at once. The update
// of taken quests carries a single record.
void QuestMessageHandlers::GC_ACCEPTABLE_QUEST_UPDATE(ByteReader& body) {
    quests().mergeAcceptQuests(body.readList(QuestRecord::read));
}

void QuestMessageHandlers::GC_DOING_QUEST_UPDATE(ByteReader& body) {
    quests().updateDoingQuest(QuestRecord::read(body));
}

void QuestMessageHandlers::GC_ACCEPTABLE_QUEST_LIST(ByteReader& body) {
    quests().setAcceptQuests(body.readList(QuestRecord::read));
}

void QuestMessageHandlers::GC_DOING_QUEST_LIST(ByteReader& body) {
    quests().setDoingQuests(body.readList(QuestRecord::read));
}

void QuestMessageHandlers::GC_QUEST_FINISH_DIALOG(ByteReader& body) {
    const std::string text = body.readUTF();
    quests().showFinishDialog(text, body.readInt());
}

void QuestMessageHandlers::GC_QUEST_ACCEPTED(ByteReader& body) {
    quests().removeAcceptQuest(body.readInt());
}

// The flag after the id tells a quest that was handed in (true) from one that was given up
// (false).
void QuestMessageHandlers::GC_QUEST_REMOVED(ByteReader& body) {
    const int questId = body.readInt();
    quests().removeDoingQuest(questId, body.readBoolean());
}

// The goal is given by its index, not by the id in its record, and the count comes as a short
// here, while the full record has it as an int.
void QuestMessageHandlers::GC_QUEST_PROGRESS(ByteReader& body) {
    const int questId = body.readInt();
    const bool accomplished = body.readBoolean();
    const int goal = body.readShort();
    quests().updateQuestProgress(questId, accomplished, goal, body.readShort());
}
