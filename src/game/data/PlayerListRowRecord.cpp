/*
 * Reads another player's row from a message; the reads follow the order of the fields in it, with
 * the properties last.
 */
#include "game/data/PlayerListRowRecord.h"

#include "core/utils/StringUtil.h"

Ref<PlayerListRowRecord> PlayerListRowRecord::read(ByteReader& body) {
    const auto player = make<PlayerListRowRecord>();
    player->roleId = Long64::read(body);
    player->roleName = StringUtil::getPlayerName(body.readUTF());
    player->level = body.readShort();
    player->sex = body.readByte();
    player->props = body.readList(PropertyPair::read);
    return player;
}
