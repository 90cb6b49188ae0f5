/*
 * Reads the arena's records from the body of a server message. Each read() takes its fields in the
 * order in which they are sent, and a field that is not kept is still read, because the next read
 * starts where the last one ended. Several of these functions serve as element readers for lists,
 * so one read too few or too many would shift all the records that follow.
 */
#include "game/features/arena/ArenaRecords.h"

#include "core/utils/StringUtil.h"

ArenaInfoRecord ArenaInfoRecord::read(ByteReader& body) {
    ArenaInfoRecord info;
    info.rank = body.readInt();
    info.winCount = body.readInt();
    info.battleForce = body.readInt();
    info.rankPrestige = body.readInt();
    info.copper = body.readInt();
    info.bonusTime = body.readInt();
    body.readInt(); // two numbers that nobody needs
    body.readInt();
    return info;
}

ArenaRankRecord ArenaRankRecord::read(ByteReader& body) {
    ArenaRankRecord opponent;
    opponent.rank = body.readInt();
    Long64::read(body); // the opponent's id
    opponent.head = body.readUTF();
    // Names go through getPlayerName() here, so the views receive them already converted.
    opponent.name = StringUtil::getPlayerName(body.readUTF());
    opponent.level = body.readInt();
    opponent.rankPrestige = body.readInt();
    opponent.copper = body.readInt();
    // The list is not kept, but it ends the record: without this read the next opponent's rank
    // would be taken from the middle of it.
    body.readList(PropertyPair::read);
    return opponent;
}

ArenaLogRecord ArenaLogRecord::read(ByteReader& body) {
    ArenaLogRecord battle;
    Long64::read(body); // the player's own id
    Long64::read(body); // the opponent's id
    battle.opponentName = StringUtil::getPlayerName(body.readUTF());
    battle.isWin = body.readBoolean();
    battle.isAttack = body.readBoolean();
    battle.rankChange = body.readInt();
    battle.rank = body.readInt();
    battle.battleReportId = body.readUTF();
    battle.secondsAgo = body.readInt();
    body.readList(PropertyPair::read);
    return battle;
}

ArenaNoticeRecord ArenaNoticeRecord::read(ByteReader& body) {
    ArenaNoticeRecord notice;
    notice.playerId = Long64::read(body);
    notice.name = StringUtil::getPlayerName(body.readUTF());
    notice.noticeValue = body.readInt();
    notice.notice = body.readUTF();
    return notice;
}

ArenaOpponentRecord ArenaOpponentRecord::read(ByteReader& body) {
    ArenaOpponentRecord player;
    player.playerId = Long64::read(body);
    player.rank = body.readInt();
    player.name = StringUtil::getPlayerName(body.readUTF());
    player.level = body.readInt();
    body.readInt();  // man or woman
    body.readInt();  // battle force
    // This one is a single byte, unlike the ints around it; reading an int would swallow part of
    // rankTrend.
    body.readByte(); // whether the player is online
    player.rankTrend = body.readInt();
    body.readList(PropertyPair::read);
    return player;
}
