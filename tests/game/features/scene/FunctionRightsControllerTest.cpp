/*
 * Checks how a bit field from the server becomes the set of features open to the player, and how
 * the buttons on the board follow it. A full message replaces the whole set silently, while a
 * single right is added and announced on the bus. The button records are shared, so a change
 * reaches those who already hold one.
 */
#include "game/features/scene/FunctionRightsController.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "game/config/OpcodeTable.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/scene/FunctionOpenMessageHandlers.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "tests/game/features/hud/HudFixture.h"

namespace {

class FunctionRightsControllerTest : public HudFixture {
protected:
    static void sayBytes(const Bytes& bytes) {
        GameServer::say<FunctionOpenMessageHandlers>(OpcodeTable::GC_FUNCTION_RIGHTS,
                                                     ByteWriter().writeShort(int(bytes.size())).writeBytes(bytes));
    }
    // Lists the open rights in rising order, each followed by a space, so one comparison also
    // catches a right that is open by mistake.
    static std::string open() {
        std::string rights;
        for (int right = 0; right < FunctionRightIds::_SIZE; ++right)
            if (FeatureGate::isVisable(right))
                rights += std::to_string(right) + " ";
        return rights;
    }
};

} // namespace

TEST_F(FunctionRightsControllerTest, EachBitIsARight) {
    // Bits count from the lowest one of the first byte: 0x21 gives rights 0 and 5, and 0x01 in the
    // second byte gives 8.
    sayBytes({0x21, 0x01});
    EXPECT_EQ(open(), "0 5 8 ");
    sayBytes({0x80});
    EXPECT_EQ(open(), "7 ");
    // After a message of one byte rights 0 to 7 are known, so 40 is ignored. The length of -1
    // below counts as an empty set and closes what was open.
    sayRight(40); // beyond what the server has told of
    EXPECT_EQ(open(), "7 ");
    GameServer::say<FunctionOpenMessageHandlers>(OpcodeTable::GC_FUNCTION_RIGHTS, ByteWriter().writeShort(-1));
    EXPECT_EQ(open(), "");
}

TEST_F(FunctionRightsControllerTest, OnlyASingleRightIsAnnounced) {
    std::string announced;
    NotificationBus::subscribeNotification(NotificationIds::RIGHT_UPDATE, {this, [&](const Notification& note) {
                                                                               announced += note.body.toText() + " ";
                                                                           }});
    sayRights({FunctionRightIds::ARENA});
    sayRight(FunctionRightIds::COIN_RUNE);
    EXPECT_EQ(announced, "12 ");
}

TEST_F(FunctionRightsControllerTest, TheBoardSharesItsRecords) {
    FunctionRightsController& rights = controllers().right();
    const Ref<TopFunctionButtonData> before = rights.getTopFuncTemplate(TopFunctionIds::COIN_RUNE);
    sayRight(FunctionRightIds::COIN_RUNE);
    hud.showTopFunc(TopFunctionIds::COIN_RUNE);
    // The record is the same object as before the right came. A copy would leave earlier holders
    // with a button that stays hidden.
    EXPECT_EQ(rights.getTopFuncTemplate(TopFunctionIds::COIN_RUNE), before);
    EXPECT_TRUE(before->isVisible());
    rights.clear();
    EXPECT_FALSE(rights.getTopFuncTemplate(TopFunctionIds::COIN_RUNE)->isVisible());
    EXPECT_FALSE(rights.getTopFuncTemplate(TopFunctionIds::LOGINBONUS));
}
