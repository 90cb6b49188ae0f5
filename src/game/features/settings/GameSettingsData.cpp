/*
 * Keeps the player's sound and confirmation choices in the local store, under keys that begin with
 * the role's id. The id is looked up on each call, so after a change of role the same methods read
 * and write the new role's entries.
 */
#include "game/features/settings/GameSettingsData.h"

#include "core/utils/LocalSharedStore.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/frame/ControllerRegistry.h"

#include <algorithm>

namespace {

constexpr const char* MUSIC = "2";
constexpr const char* AUDIO = "3";

std::string ofRole(const std::string& key) {
    return controllers().playerProps().playerBrief.roleId.toHexString() + key;
}

} // namespace

bool GameSettingsData::isConfirmOn(const std::string& key) {
    if (std::ranges::find(LocalSettingKeys::checkBoxArr, key) == LocalSettingKeys::checkBoxArr.end())
        return false;
    // A question that was never switched has no entry and counts as on, so only a stored value
    // that converts to false turns it off.
    const Value kept = LocalSharedStore::getData(ofRole(key));
    return kept.isNone() || kept.toBool();
}

void GameSettingsData::setConfirm(const std::string& key, bool ask) {
    LocalSharedStore::addData(ofRole(key), ask);
}

bool GameSettingsData::isMusicOn() {
    return LocalSharedStore::getNumber(ofRole(MUSIC)) != 0;
}

void GameSettingsData::setMusicOn(bool on) {
    LocalSharedStore::addData(ofRole(MUSIC), on ? 1 : 0);
}

bool GameSettingsData::isAudioOn() {
    return LocalSharedStore::getNumber(ofRole(AUDIO)) != 0;
}

void GameSettingsData::setAudioOn(bool on) {
    LocalSharedStore::addData(ofRole(AUDIO), on ? 1 : 0);
}
