#pragma once
#include "core/mvc/IController.h"
#include "game/data/PlayerListRowRecord.h"
#include "game/features/holycity/HegemonyCityPointRecord.h"

#include <vector>

// Hands what the server says of the holy city to its view.
class HegemonyCityController : public IController {
public:
    void enterCity(int sceneId, const std::vector<HegemonyCityPointRecord>& people); // the player is there now
    void setCityPlayers(int page, const std::vector<Ref<PlayerListRowRecord>>& players);
    void addCityPlayer(const Ref<PlayerListRowRecord>& player);
    void removeCityPlayer(const Long64& roleId);
    void closeGuildList();
};
