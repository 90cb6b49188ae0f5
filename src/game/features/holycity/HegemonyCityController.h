#pragma once
#include "core/mvc/IController.h"
#include "game/data/PlayerListRowRecord.h"
#include "game/features/holycity/HegemonyCityPointRecord.h"

#include <vector>

// Hands the server's news of the holy city to its view.
class HegemonyCityController : public IController {
public:
    void enterCity(int sceneId, const std::vector<HegemonyCityPointRecord>& people); // the server lets the player in
    void setCityPlayers(int page, const std::vector<Ref<PlayerListRowRecord>>& players);
    void addCityPlayer(const Ref<PlayerListRowRecord>& player);
    void removeCityPlayer(const Long64& roleId);
    void closeGuildList();
};
