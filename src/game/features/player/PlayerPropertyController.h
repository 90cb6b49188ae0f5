#pragma once
#include "core/mvc/IController.h"
#include "game/config/GamePropertyKeys.h"
#include "game/data/PropertyMap.h"
#include "game/data/PropertyPair.h"
#include "game/features/player/PlayerBriefData.h"

#include <map>
#include <vector>

class HeroAvatar;
struct PlayerGuideEntryRecord;

// What the server has said of the player's hero and generals. Every feature reads its figures here.
//
// A view that shows one property of the player binds a callback to the property's key (NotificationBus::registBindFun).
// The callback is called whenever the server mentions the property. Other views hear PROP_CHANGE, and ask then:
//
//   if (controllers().playerProps().hasChanged(GamePropertyKeys::PRESTIGE))
class PlayerPropertyController : public IController {
public:
    PlayerBriefData playerBrief;            // its id is zero until the server has told who plays
    PropertyMap playerPropMap;              // of the hero, who leads the generals
    std::map<Long64, PropertyMap> petProps; // of all other generals; PetRosterController::getPetProps knows all

    bool hasChanged(int key) const; // by the server's last message, for the hero or any general
    int level() const { return playerPropMap[GamePropertyKeys::LEVEL].toInt(); }
    int coin() const { return playerPropMap[GamePropertyKeys::COIN].toInt(); }
    Value getRoleProp(const Long64& petId, int key) const; // of the leader or another general
    int getPetLevel(const Long64& petId) const { return getRoleProp(petId, GamePropertyKeys::LEVEL).toInt(); }
    std::string passportId() const { return playerPropMap[GamePropertyKeys::ROLEBASE_PASSPORT_ID].toText(); }
    HeroAvatar* hero() const;    // the figure in the city; none in the cover edition
    void reportLogin() const;    // to the publisher
    void openBattleForceGuide(); // the window opens with the server's answer

    // ---- What the server says. The owner is the player or one of his generals (GamePropertyKeys::PLAYER, PET).

    void setPlayerInfo(const PlayerBriefData& brief, const std::vector<PropertyValuePair>& numbers,
                       const std::vector<PropertyValuePair>& texts);
    void updateIntProps(int ownerKind, const Long64& ownerId, const std::vector<PropertyValuePair>& props);
    void updateTextProps(int ownerKind, const Long64& ownerId, const std::vector<PropertyValuePair>& props);
    void setConstants(const std::vector<int>& values);
    void showBattleForceGuide(const std::vector<PlayerGuideEntryRecord>& entries);

    // Forgets the role, and its id too. Controllers are cleared in no set order, so whatever another controller keeps
    // under that id has to be stored before.
    void clear() override;

private:
    using Read = Value (*)(const PropertyValuePair&);

    bool isPlayers(int ownerKind, const Long64& ownerId) const;
    void store(int ownerKind, const Long64& ownerId, const std::vector<PropertyValuePair>& props, Read read);
    void rememberServers(); // players of these servers are shown without the suffix of their server
    void tellFeatures(int ownerKind, const Long64& ownerId);
    void onVipExp();
    void onLevel();

    std::vector<int> changedKeys_;
    bool firstVipChange_ = true;
};
