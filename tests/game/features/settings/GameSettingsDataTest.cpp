/*
 * Switches between two roles on one device and checks that what the first has turned off is still
 * on for the second, and off again once the first is back.
 */
#include "game/features/settings/GameSettingsData.h"

#include "game/features/player/PlayerPropertyController.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/frame/ControllerRegistry.h"
#include "tests/runtime/files/FreshFolders.h"

#include <gtest/gtest.h>

TEST(GameSettingsData, EveryRoleHasItsOwn) {
    const FreshFolders device;
    // A reference into the shared controller, so that assigning to it is the change of player.
    Long64& role = controllers().playerProps().playerBrief.roleId;
    const Long64 zhao{1, 1}, guan{1, 2};

    role = zhao;
    for (const char* key : LocalSettingKeys::checkBoxArr)
        EXPECT_TRUE(GameSettingsData::isConfirmOn(key)) << key;
    GameSettingsData::setConfirm(LocalSettingKeys::ADDPHY, false);
    GameSettingsData::setMusicOn(false);

    role = guan;
    EXPECT_TRUE(GameSettingsData::isConfirmOn(LocalSettingKeys::ADDPHY));
    EXPECT_TRUE(GameSettingsData::isMusicOn());

    role = zhao;
    EXPECT_FALSE(GameSettingsData::isConfirmOn(LocalSettingKeys::ADDPHY));
    EXPECT_TRUE(GameSettingsData::isConfirmOn(LocalSettingKeys::UPGRADEARM));
    EXPECT_FALSE(GameSettingsData::isMusicOn());
    EXPECT_TRUE(GameSettingsData::isAudioOn());
    // The controller outlives this test, so no role is left behind for the next one.
    role = {};
}
