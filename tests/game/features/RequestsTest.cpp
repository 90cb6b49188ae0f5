/*
 * Calls senders from many features and compares opcode and body with what is expected, byte for
 * byte. The expected bodies are written as readable text, which bytesFrom() turns into bytes. A
 * GameServer collects what the client sends, and each call has to yield exactly one request.
 */
#include "game/config/OpcodeTable.h"
#include "game/features/beauty/BeautyMessages.h"
#include "game/features/chat/ChatMessages.h"
#include "game/features/convoy/ConvoyMessages.h"
#include "game/features/draug/DraugMessages.h"
#include "game/features/eudemon/EudemonMessages.h"
#include "game/features/fashion/FashionMessages.h"
#include "game/features/formation/FormationArrayMessages.h"
#include "game/features/friends/FriendMessages.h"
#include "game/features/gems/JewelMessages.h"
#include "game/features/guild/GuildMessages.h"
#include "game/features/items/ItemMessages.h"
#include "game/features/landlords/LandlordMessages.h"
#include "game/features/tavern/TavernMessages.h"
#include "tests/support/GameServer.h"
#include "tests/support/StageFixture.h"

namespace {

// The high half comes first, both here and in the message: 0A0B0C0D 00000001. Different halves
// make a swap visible.
const Long64 ANN{0x0A0B0C0D, 1};
const Long64 BOB{0, 2};
// The second entry has an empty id, which still takes up eight zero bytes.
const std::vector<ArrayMemberRecord> MOVES{{ANN, 100}, {{}, 8}};
const std::vector<PropertyPair> PHONE{{8070, "555"}, {8071, "12"}};

using Requests = StageFixture;

struct Case {
    // A plain function pointer, so the lambdas in the table cannot capture anything and use the
    // constants above.
    void (*ask)();
    // Given as a plain number in the table instead of a name from OpcodeTable, so that a changed
    // constant is noticed.
    int opcode;
    std::string body; // hexadecimal, with texts in quotes
};

// Blanks only part the fields for the eye. Text in quotes goes through writeUTF(), and anything
// else is read as two hexadecimal digits for each byte, so "0102" gives 1 and 2. Each quote needs
// its partner, and a text cannot contain one.
Bytes bytesFrom(const std::string& fields) {
    ByteWriter bytes;
    for (size_t i = 0; i < fields.size(); ++i) {
        if (fields[i] == '\'') {
            const size_t end = fields.find('\'', i + 1);
            bytes.writeUTF(fields.substr(i + 1, end - i - 1));
            // Stops on the closing quote, and the loop then steps over it.
            i = end;
        } else if (fields[i] != ' ') {
            // One digit is skipped here and the other by the loop.
            bytes.writeByte(std::stoi(fields.substr(i++, 2), nullptr, 16));
        }
    }
    return bytes.bytes();
}

} // namespace

// The server reads each request by the places of its fields, so one that is wrong would buy, sell or give up something
// else than the player has tapped.
TEST_F(Requests, FieldsStandWhereTheServerReadsThem) {
    // Widths differ between requests and have to be kept: true is one byte for CG_DRAUG_LOCK_PROP
    // but four for CG_CONVOY_SABER_ACCEPT. The -1 of CG_MOVE_ITEM is the short FFFF, and
    // CG_BEAUTY_OP ends in a count of 0000 though it is given no pairs.
    const Case cases[] = {
        {[] { FriendMessages::CG_FRIEND_ADD(ANN, 1); }, 1086, "0A0B0C0D00000001 01"},
        {[] { FriendMessages::CG_FRIEND_DEL(1, ANN); }, 1087, "01 0A0B0C0D00000001"},
        {[] { ChatMessages::CG_REPORT_PLAYER(BOB, 3, "üble"); }, 1107, "0000000000000002 03 'üble'"},
        {[] { GuildMessages::CG_QUERY_GUILD_INFO(); }, 1116, "00000000"},
        {[] { GuildMessages::CG_SEARCH_GUILD("", "Ann"); }, 1142, "'' 'Ann'"},
        {[] { GuildMessages::CG_DIRECT_ENTER_GUILD(ANN, BOB); }, 1224, "0A0B0C0D00000001 0000000000000002"},
        {[] { FormationArrayMessages::CG_CHANGE_PET_ARRAY(1, MOVES); }, 1046,
         "00000001 0002 0A0B0C0D00000001 00000064 0000000000000000 00000008"},
        {[] { BeautyMessages::CG_BEAUTY_OP(7, 1); }, 1306, "00000007 00000001 0000"},
        {[] { BeautyMessages::CG_BEAUTY_ACT_OP(7, 4, PHONE); }, 1307, "00000007 00000004 0002 1F86 '555' 1F87 '12'"},
        {[] { ConvoyMessages::CG_CONVOY_SABER_ACCEPT(BOB, true); }, 1138, "0000000000000002 00000001"},
        {[] { DraugMessages::CG_DRAUG_LOCK_PROP(9, 258, 2, true, 1); }, 1162, "09 0102 02 01 01"},
        {[] { EudemonMessages::CG_EUDEMON_POWER_UPDATE(false, BOB, 3); }, 1290, "00 0000000000000002 00000003"},
        {[] { EudemonMessages::CG_EUDEMON_REFESH_LOCK(BOB, 8, true); }, 1365, "0000000000000002 00000008 00000001"},
        {[] { FashionMessages::CG_USE_ADDWEAR(5, BOB, 12, 1); }, 1335, "0005 0000000000000002 0C 0001"},
        {[] { JewelMessages::CG_INSERT_JEWEL(BOB, 1, 2, 3, 4); }, 1328, "0000000000000002 01 02 03 0004"},
        {[] { TavernMessages::CG_EAT_ALL_FOOD_HERO(BOB, true, false, true); }, 1318, "0000000000000002 01 00 01"},
        {[] { LandlordMessages::CG_LANDOWNER_EXTRACT_EXP(ANN, BOB, false); }, 1258,
         "0A0B0C0D00000001 0000000000000002 00"},
        {[] { ItemMessages::CG_MOVE_ITEM(1, 2, 3, -1, BOB); }, 1013, "01 0002 03 FFFF 0000000000000002"},
    };
    // Has to be there before the first request is made.
    GameServer server;
    for (const Case& request : cases) {
        request.ask();
        // The list is compared as a whole, so a second request or one left from the case before
        // would fail too.
        EXPECT_EQ(server.requests(), (GameServer::Requests{{request.opcode, bytesFrom(request.body)}}));
    }
}
