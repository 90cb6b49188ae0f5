#include "game/frame/FeatureGate.h"

#include "game/config/FunctionRightIds.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/display/Sprite.h"

#include <gtest/gtest.h>

namespace {

class FeatureGateTest : public testing::Test {
protected:
    ~FeatureGateTest() override { rights = BitSet(FunctionRightIds::_SIZE); }

    BitSet& rights = controllers().right().rightFlags;
};

} // namespace

TEST_F(FeatureGateTest, KnowsOnlyWhatTheServerHasOpened) {
    EXPECT_FALSE(FeatureGate::isVisable(FunctionRightIds::FATE));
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
    FeatureGate::setAddChild(FunctionRightIds::BOSS, piece, window);
    EXPECT_EQ(piece->parent(), nullptr);
    FeatureGate::setVisable(FunctionRightIds::BOSS, *piece);
    EXPECT_FALSE(piece->visible());
}
