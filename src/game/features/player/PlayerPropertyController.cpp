/*
 * Stores the properties the server sends for the hero and the generals, and spreads the news
 * through the game. At login setPlayerInfo fills the hero's map directly. Later changes run
 * through store, which notes the changed keys and calls the bound callbacks, then through
 * tellFeatures, which asks hasChanged to pick the features concerned, and last PROP_CHANGE goes
 * out. changedKeys_ ties these steps together: it describes one message only, and the next call of
 * store wipes it.
 */
#include "game/features/player/PlayerPropertyController.h"

#include "core/config/NotificationIds.h"
#include "core/config/ResourcePaths.h"
#include "core/config/SoundEffectIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/sound/SoundManager.h"
#include "core/utils/StringUtil.h"
#include "game/boot/LoginSessionController.h"
#include "game/config/OpcodeTable.h"
#include "game/data/PropertyPair.h"
#include "game/data/ServerConstantTable.h"
#include "game/features/beauty/BeautyController.h"
#include "game/features/draug/DraugPanel.h"
#include "game/features/fates/FateHuntMapView.h"
#include "game/features/generals/BattleForceMessages.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/guild/GuildController.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/hud/TopFunctionPanel.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/player/BattlePowerGuidePanel.h"
#include "game/features/quest/QuestController.h"
#include "game/features/scene/CityMapView.h"
#include "game/features/settings/GameSettingsData.h"
#include "game/features/sixarts/SixArtsPanel.h"
#include "game/features/skillstones/SkillStonePanel.h"
#include "game/features/tavern/TavernPanel.h"
#include "game/features/vip/VipPanel.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"
#include "mobile/MobilePlatformUtils.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

Value asNumber(const PropertyValuePair& prop) {
    return toInt(prop.value);
}

Value asText(const PropertyValuePair& prop) {
    return prop.value;
}

} // namespace

bool PlayerPropertyController::hasChanged(int key) const {
    return std::ranges::find(changedKeys_, key) != changedKeys_.end();
}

// Gives an empty Value when no properties are held for this id, so toInt or toText can follow
// without a check on the caller's side.
Value PlayerPropertyController::getRoleProp(const Long64& petId, int key) const {
    const PropertyMap* props = controllers().pet().getPetProps(petId);
    return props ? (*props)[key] : Value();
}

HeroAvatar* PlayerPropertyController::hero() const {
    return views().city().hero();
}

void PlayerPropertyController::reportLogin() const {
    MobilePlatformUtils::IOSReportLogin(passportId(), playerBrief.roleId.toHexString());
}

void PlayerPropertyController::clear() {
    playerBrief = {};
    playerPropMap.clear();
    petProps.clear();
    changedKeys_.clear();
    // These two live in GamePropertyKeys and not in this object, so emptying the maps would leave
    // the ids of the last role standing.
    Keys::MY_SERVER_ID.clear();
    Keys::MY_BIND_ID.clear();
}

void PlayerPropertyController::setPlayerInfo(const PlayerBriefData& brief,
                                             const std::vector<PropertyValuePair>& numbers,
                                             const std::vector<PropertyValuePair>& texts) {
    playerBrief = brief;
    // Only the stored name loses its suffix. The session below gets brief.name, the full one.
    playerBrief.name = StringUtil::getSelfName(brief.name);
    for (const PropertyValuePair& prop : numbers)
        playerPropMap[prop.key] = asNumber(prop);
    for (const PropertyValuePair& prop : texts)
        playerPropMap[prop.key] = asText(prop);
    // Needs both lists in the map, as it reads the two server ids from there. It stands before the
    // names are prepared and the HUD is refreshed, because players of these servers are shown
    // without a suffix.
    rememberServers();
    // The level of the brief wins over one in the numbers, so that level() and playerBrief.level
    // agree from the start.
    playerPropMap[Keys::LEVEL] = brief.level;
    if (const std::string name = playerPropMap[Keys::NAME].toText(); !name.empty())
        playerPropMap[Keys::NAME] = StringUtil::getPlayerName(name);

    // The HUD is refreshed only now that the map is complete.
    views().mainHud().refreshPlayerInfo();
    LoginSessionController& session = controllers().player();
    session.showRoleOnLogin(brief.name);
    session.checkBindReminder(brief.level);
    SoundManager::initSound(false, GameSettingsData::isMusicOn(), GameSettingsData::isAudioOn());
    // A guild id above zero means that the player is in a guild; only then does the top bar get
    // the guild button.
    if (playerPropMap[Keys::GUILDID].toNumber() > 0)
        views().mainHud().topBar().addTopFunc(TopFunctionIds::GUILDACTIVITY, TopFunctionIds::IMG_GUILD,
                                              ResourceStore::getLang("top_guildactive"));
    // Needs playerBrief.roleId and, through passportId(), the property map, both filled above.
    reportLogin();
}

// The order is fixed: store fills the map and changedKeys_, tellFeatures reads both, and listeners
// to PROP_CHANGE may still ask hasChanged about this same message.
void PlayerPropertyController::updateIntProps(int ownerKind, const Long64& ownerId,
                                              const std::vector<PropertyValuePair>& props) {
    store(ownerKind, ownerId, props, &asNumber);
    tellFeatures(ownerKind, ownerId);
    NotificationBus::sendNotification(NotificationIds::PROP_CHANGE);
}

void PlayerPropertyController::updateTextProps(int ownerKind, const Long64& ownerId,
                                               const std::vector<PropertyValuePair>& props) {
    store(ownerKind, ownerId, props, &asText);
    tellFeatures(ownerKind, ownerId);
    if (hasChanged(Keys::GUILDID))
        controllers().guild().updateGuildIcon();
    // A text message may bring new server ids, so they are copied again before PROP_CHANGE lets
    // the views read them.
    rememberServers();
    NotificationBus::sendNotification(NotificationIds::PROP_CHANGE);
}

void PlayerPropertyController::rememberServers() {
    Keys::MY_SERVER_ID = playerPropMap[Keys::ROLEBASE_BORN_SID].toText();
    Keys::MY_BIND_ID = playerPropMap[Keys::BIND_SID].toText();
}

// The leading general is the hero himself. News that comes with the kind PET but with his id
// therefore counts as the player's too and lands in playerPropMap.
bool PlayerPropertyController::isPlayers(int ownerKind, const Long64& ownerId) const {
    return ownerKind == Keys::PLAYER || Long64::compare(ownerId, controllers().pet().leaderPetId);
}

// Writes one message into the map of its owner; the operator[] of petProps makes a map for a
// general not met before. The function passed as read decides whether values are kept as numbers
// or as text.
void PlayerPropertyController::store(int ownerKind, const Long64& ownerId, const std::vector<PropertyValuePair>& props,
                                     Read read) {
    changedKeys_.clear();
    const bool isOwn = isPlayers(ownerKind, ownerId);
    PropertyMap& held = isOwn ? playerPropMap : petProps[ownerId];
    for (const PropertyValuePair& prop : props) {
        const Value value = read(prop);
        // Only a real change is noted, but the callback below runs for each mention of the
        // player's own properties. If the level is 30 and the server sends 30 again, hasChanged
        // says no and the bound view is still called.
        if (held.change(prop.key, value))
            changedKeys_.push_back(prop.key);
        // Runs inside the loop, so a callback sees the properties stored so far; those further
        // down the message still have their old values.
        if (isOwn)
            NotificationBus::runBindFun(prop.key, value);
    }
}

// Runs after store, as nearly every branch depends on changedKeys_. Some branches also ask whether
// the owner is the player, since hasChanged alone would be true for a general's property as well:
// a general who gains a level must not set off onLevel.
void PlayerPropertyController::tellFeatures(int ownerKind, const Long64& ownerId) {
    if (isPlayers(ownerKind, ownerId) &&
        (hasChanged(Keys::YUANBAO) || hasChanged(Keys::PRIZE_YUANBAO) || hasChanged(Keys::COIN)))
        PriceQuestion::onAnswer();
    controllers().pet().clearPetBPropsRequest(ownerId);
    views().mainHud().refreshPlayerInfo();
    if (hasChanged(Keys::VIP_EXP))
        onVipExp();
    if (hasChanged(Keys::LEVEL) && isPlayers(ownerKind, ownerId))
        onLevel();
    if (hasChanged(Keys::SIX_ART_BUFF_INDEX))
        views().sixArts.tell(&SixArtsPanel::updateBuff);
    // Tests the kind alone, unlike isPlayers: a message of kind PET is left out here even when it
    // is about the leading general.
    if (ownerKind != Keys::PET)
        views().draug.tell(&DraugPanel::updateStoneNum);
    if (hasChanged(Keys::FATESLOT_DEBRIS))
        views().fateHunt.tell(&FateHuntMapView::refreshProps);
    if (hasChanged(Keys::REFINE_STONE))
        views().skillStone.tell(&SkillStonePanel::refreshQuench);
    if (hasChanged(Keys::BEAUTY_ACT_UNFINISHED_NUM))
        controllers().beauty().updateReceiveIcon();
    views().tavernVisit.tell(&TavernPanel::refreshView);
}

void PlayerPropertyController::onVipExp() {
    if (MobilePlatformUtils::VIP_CLOSE())
        return;
    // The exchange clears the flag on the first call and returns its old value. The first change
    // thus opens nothing, and the second and later ones show the recharge window. While
    // VIP_CLOSE() holds, the method returns earlier and the flag stays untouched.
    if (!std::exchange(firstVipChange_, false)) // the first one tells what the player has, not that he has paid
        views().recharge().show();
}

void PlayerPropertyController::onLevel() {
    // store has already put the new level in the map. The copy in the brief has to follow before
    // the quests and the listeners to HUMAN_LEVELUP are told.
    playerBrief.level = level();
    views().city().playEffect(ResourcePaths::PLAYER_UPLEVEL);
    SoundManager::playAudio(SoundEffectIds::PLAYER_LEVELUP);
    controllers().quest().refreshAcceptQuests();
    NotificationBus::sendNotification(NotificationIds::HUMAN_LEVELUP);
    BagPackIds::updateLevel();
}

void PlayerPropertyController::setConstants(const std::vector<int>& values) {
    ServerConstantTable::constantArr = values;
}

// Only sends the request. The window is shown by showBattleForceGuide when the answer comes.
void PlayerPropertyController::openBattleForceGuide() {
    BattleForceMessages::CG_HUMAN_BATTLEFORCE_INFO();
}

void PlayerPropertyController::showBattleForceGuide(const std::vector<PlayerGuideEntryRecord>& entries) {
    // takeFor decides whether the window is still awaited; if not, the answer is dropped and
    // nothing opens.
    if (!AwaitedWindow<OpcodeTable::CG_HUMAN_BATTLEFORCE_INFO>::takeFor(views().battlePowerGuide))
        return;
    BattlePowerGuidePanel& guide = views().battlePowerGuide();
    // The entries are set before show(), so the window opens with the new list.
    guide.guideList = entries;
    guide.show();
}
