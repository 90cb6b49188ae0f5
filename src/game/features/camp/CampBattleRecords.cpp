/*
 * Reads the records of the camp from the body of a message, field after field in the order in
 * which they were sent. The larger records are put together from the smaller ones, and names pass
 * through readName() on the way.
 */
#include "game/features/camp/CampBattleRecords.h"

#include "core/utils/StringUtil.h"

namespace {

std::string readName(ByteReader& body) {
    return StringUtil::getPlayerName(body.readUTF());
}

} // namespace

CampMemberRecord CampMemberRecord::read(ByteReader& body) {
    // Both values are unused, but they must be read to bring the reader to the name.
    Long64::read(body); // the id of the player
    body.readInt();     // the side of the player
    const std::string name = readName(body);
    return {name, body.readInt()};
}

CampScoreRecord CampScoreRecord::read(ByteReader& body) {
    // Braces evaluate their parts from left to right, so the six reads follow the order of the
    // fields. Parentheses would not promise that.
    return {body.readInt(), body.readInt(), body.readInt(), body.readInt(), body.readInt(), body.readInt()};
}

CampFightRecord CampFightRecord::read(ByteReader& body) {
    CampFightRecord fight;
    fight.winnerId = Long64::read(body);
    fight.winnerName = readName(body);
    fight.winnerSide = body.readShort();
    fight.winnerAmount2 = body.readInt();
    fight.streakEndAmount = body.readInt();
    fight.winnerAmount1 = body.readInt();
    fight.winnerStreak = body.readInt();
    fight.loserId = Long64::read(body);
    fight.loserName = readName(body);
    fight.loserSide = body.readShort();
    fight.loserAmount2 = body.readInt();
    fight.loserAmount1 = body.readInt();
    fight.loserStreak = body.readInt();
    return fight;
}

CampLevelNameRecord CampLevelNameRecord::read(ByteReader& body) {
    return {body.readInt(), readName(body)};
}

CampSideRecord CampSideRecord::read(ByteReader& body) {
    // The high group comes first in the message, then the lower one.
    return {body.readShort(), body.readList(CampLevelNameRecord::read), body.readList(CampLevelNameRecord::read)};
}
