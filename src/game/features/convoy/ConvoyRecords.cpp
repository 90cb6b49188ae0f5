/*
 * Builds the convoy records from the bytes of a message. The fields carry no names in the stream,
 * so the order of the reads is the format, and a change here must match what the server sends.
 * Values that nobody needs are still read, because leaving one out would shift everything behind
 * it.
 */
#include "game/features/convoy/ConvoyRecords.h"

#include "core/utils/StringUtil.h"
#include "game/data/PropertyPair.h"

ConvoyBoatRecord ConvoyBoatRecord::read(ByteReader& body) {
    ConvoyBoatRecord boat;
    boat.ownerId = Long64::read(body);
    boat.ownerLevel = body.readInt();
    // The owner's name passes through getPlayerName, while the names of the guild and the escort
    // are kept as they come.
    boat.ownerName = StringUtil::getPlayerName(body.readUTF());
    boat.guildName = body.readUTF();
    boat.copperReward = body.readInt();
    boat.prestigeReward = body.readInt();
    boat.escortState = body.readInt();
    boat.escortId = Long64::read(body);
    boat.escortName = body.readUTF();
    boat.tmplId = body.readInt();
    boat.endTime = body.readInt();
    boat.interceptCount = body.readInt();
    // The properties are dropped, but they must be read: in a list, the next boat begins right
    // after them.
    body.readList(PropertyPair::read);
    return boat;
}

ConvoyBoatTemplateRecord ConvoyBoatTemplateRecord::read(ByteReader& body) {
    ConvoyBoatTemplateRecord grade;
    grade.id = body.readInt();
    grade.icon = body.readUTF();
    body.readUTF(); // another picture and a number, which nothing shows
    body.readInt();
    grade.name = body.readUTF();
    grade.bonusPrestige = body.readInt();
    grade.bonusCopper = body.readInt();
    grade.color = body.readInt();
    // Read only to reach the end of the entry, as with the boats.
    body.readList(PropertyPair::read);
    return grade;
}

ConvoyRefitRecord ConvoyRefitRecord::read(ByteReader& body) {
    ConvoyRefitRecord refit;
    // The slot can go past the four that exist: 5 means that all are done, which is what
    // ConvoyRefitSlots::isDone() tests.
    refit.slot = body.readInt();
    refit.slotImage = body.readInt();
    refit.defaultImage = body.readInt();
    refit.successImage = body.readInt();
    return refit;
}

ConvoyFriendRecord ConvoyFriendRecord::read(ByteReader& body) {
    ConvoyFriendRecord person;
    person.id = Long64::read(body);
    person.level = body.readInt();
    person.name = StringUtil::getPlayerName(body.readUTF());
    // Sent for each friend, whatever the state that follows, so it is read without a condition.
    person.expireTime = body.readInt();
    person.state = body.readInt();
    body.readList(PropertyPair::read);
    return person;
}

ConvoyStrangerRecord ConvoyStrangerRecord::read(ByteReader& body) {
    ConvoyStrangerRecord person;
    person.id = Long64::read(body);
    body.readInt(); // the level of the player
    person.name = StringUtil::getPlayerName(body.readUTF());
    // Belongs to this entry; the next stranger starts behind it.
    body.readList(PropertyPair::read);
    return person;
}

ConvoyAttackNoticeRecord ConvoyAttackNoticeRecord::read(ByteReader& body) {
    ConvoyAttackNoticeRecord notice;
    notice.ownerId = Long64::read(body);
    Long64::read(body); // the id of the attacker
    notice.attackerName = StringUtil::getPlayerName(body.readUTF());
    // Two plain numbers in a row, which only their order tells apart.
    notice.firstAmount = body.readInt();
    notice.secondAmount = body.readInt();
    return notice;
}

ConvoyHelpAskRecord ConvoyHelpAskRecord::read(ByteReader& body) {
    ConvoyHelpAskRecord guard;
    Long64::read(body); // the id of the guard
    guard.expireTime = body.readInt();
    guard.playerRoleName = StringUtil::getPlayerName(body.readUTF());
    guard.avatarRes = body.readUTF();
    body.readInt(); // a number that nothing shows
    return guard;
}
