/*
 * Checks how rights that the server grants decide what a player gets to see and use. The first
 * tests write flags into the shared rights controller and then ask the gate, which reads the same
 * flags, about a right, a display object or a menu. The last test needs no flags: it asks for a
 * building function by id and gets the answer of the handler registered for that id.
 */
#include "game/frame/FeatureGate.h"

#include "core/config/SceneTypeIds.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/scene/BuildingFunctionHandler.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/OperationAvailability.h"
#include "runtime/display/Sprite.h"

#include <gtest/gtest.h>

namespace {

class FeatureGateTest : public testing::Test {
protected:
    // The flags belong to a controller that outlives the test, so a full-length empty set is put
    // back for the next one.
    ~FeatureGateTest() override { rights = BitSet(FunctionRightIds::_SIZE); }

    BitSet& rights = controllers().right().rightFlags;
};

} // namespace

TEST_F(FeatureGateTest, KnowsOnlyWhatTheServerHasOpened) {
    EXPECT_FALSE(FeatureGate::isVisable(FunctionRightIds::FATE));
    // Bits count from the lowest of each byte: 0x20 is bit 5 of the first, 0x81 is bits 0 and 7 of
    // the second, so 8 + 0 and 8 + 7.
    rights.setBytes(Bytes{0x20, 0x81}); // 5, 8 and 15
    EXPECT_TRUE(FeatureGate::isVisable(FunctionRightIds::FATE));
    EXPECT_TRUE(FeatureGate::isVisable(FunctionRightIds::VIEW_B_PROP));
    EXPECT_FALSE(FeatureGate::isVisable(FunctionRightIds::GUILD)); // beyond the list
    EXPECT_FALSE(FeatureGate::isVisable(-1));
    rights.set(FunctionRightIds::GUILD);
    EXPECT_FALSE(FeatureGate::isVisable(FunctionRightIds::GUILD));
}

TEST_F(FeatureGateTest, AddsAndRemovesPiecesOfWindows) {
    const auto window = make<Sprite>();
    const auto piece = make<Sprite>();
    rights.set(FunctionRightIds::TRAIN);
    FeatureGate::setAddChild(FunctionRightIds::TRAIN, piece, window);
    EXPECT_EQ(piece->parent(), window);
    // The piece already hangs in the window here, so a closed right must take it out and not
    // merely skip the adding.
    FeatureGate::setAddChild(FunctionRightIds::BOSS, piece, window);
    EXPECT_EQ(piece->parent(), nullptr);
    FeatureGate::setVisable(FunctionRightIds::BOSS, *piece);
    EXPECT_FALSE(piece->visible());
}

TEST_F(FeatureGateTest, MenusLeaveOutWhatIsClosed) {
    rights.set(FunctionRightIds::FRIEND);
    // An entry that names no right is kept as it is, and the order of the rest does not change.
    const PopupMenu::Items items = FeatureGate::getMenu(
        {{"talk", 1}, {"befriend", 2, FunctionRightIds::FRIEND}, {"hire", 3, FunctionRightIds::HIRE_PET}});
    EXPECT_EQ(items, (PopupMenu::Items{{"talk", 1}, {"befriend", 2}}));
}

TEST(OperationAvailability, AsksTheHandlerOfAFunction) {
    EXPECT_EQ(OperationAvailability::canOper(SceneTypeIds::FUNC_NONE, 1), OperationAvailability::UNKNOWN);
    EXPECT_EQ(OperationAvailability::canOper(SceneTypeIds::FUNC_HIRE_PET, 1), OperationAvailability::DECLINED);

    struct Forge : Object, BuildingFunctionHandler {
        bool openFunction(int param) override { return param == 7; }
        int functionId() const override { return 1'000; }
    };
    const auto forge = make<Forge>();
    OperationAvailability::registerHandler(*forge);
    // The parameter reaches the handler: 7 makes openFunction() return true, and 8 in the next
    // line is refused by the same handler.
    EXPECT_EQ(OperationAvailability::canOper(1'000, 7), OperationAvailability::OPENED);
    EXPECT_EQ(OperationAvailability::canOper(1'000, 8), OperationAvailability::DECLINED);
}
