#pragma once
#include "core/mvc/IView.h"
#include "game/data/PlayerListRowRecord.h"
#include "game/features/holycity/HegemonyCityPointRecord.h"

#include <optional>
#include <vector>

class HegemonyCitySceneLayer;

// The holy city, which the strongest guild holds. All players meet there, walk about, and talk with its people. It has
// a scene of its own beside that of CityMapView, and is entered from the world map like any other city.
class HegemonyCityView : public IView {
public:
    HegemonyCityView();
    ~HegemonyCityView() override;

    bool isOpen() const; // also below a battle
    // Only its people change when the player is there already.
    void enter(int sceneId, const std::vector<HegemonyCityPointRecord>& people);
    // The first page makes the figures anew; later pages only add to the list.
    void setPlayers(int page, const std::vector<Ref<PlayerListRowRecord>>& players);
    void addPlayer(const Ref<PlayerListRowRecord>& player);
    void removePlayer(const Long64& roleId);

    const SceneNpcRecord* lastNpc() const { return lastNpc_ ? &*lastNpc_ : nullptr; } // the one tapped last
    void refreshScene(); // the player comes back from the world map or a story

    void show() override;
    void close() override {}

private:
    void keep(const Ref<PlayerListRowRecord>& player);
    void onShown();
    void onLeft();
    void talkTo(const HegemonyCityPointRecord& npc);

    const Ref<HegemonyCitySceneLayer> scene_;
    int sceneId_ = 0; // the server's id of the city; 0 before the first visit
    std::optional<HegemonyCityPointRecord> lastNpc_;
    std::vector<Ref<PlayerListRowRecord>> players_; // kept between visits, in the order of their arrival
};
