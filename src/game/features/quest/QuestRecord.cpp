/*
 * Builds a quest from a message, field by field in the order of the bytes. A field that is moved,
 * left out or read with another width would shift all that follow. isTaken is not among them and
 * stays false until it is set elsewhere.
 */
#include "game/features/quest/QuestRecord.h"

#include "game/data/PropertyPair.h"

Ref<QuestRecord> QuestRecord::read(ByteReader& body) {
    const Ref<QuestRecord> quest = make<QuestRecord>();
    quest->id = body.readInt();
    quest->title = body.readUTF();
    quest->level = body.readShort();
    quest->label = body.readInt();
    quest->story = body.readUTF();
    quest->acceptTarget = FindPathTargetRecord::read(body);
    quest->acceptNpcText = body.readUTF();
    quest->submitTarget = FindPathTargetRecord::read(body);
    quest->submitNpcText = body.readUTF();
    quest->rewardExp = body.readInt();
    quest->rewardCoin = body.readInt();
    quest->goalText = body.readUTF();
    quest->goalType = body.readByte();
    quest->isAccomplished = body.readBoolean();
    quest->doingTarget = FindPathTargetRecord::read(body);
    quest->goals = body.readList(QuestGoalRecord::read);
    // The result is dropped, but the pairs must be read: in a list, the next quest begins after
    // them.
    body.readList(PropertyPair::read);
    return quest;
}
