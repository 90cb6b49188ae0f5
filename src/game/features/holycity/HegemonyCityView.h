#pragma once
#include "core/mvc/IView.h"
#include "game/data/PlayerListRowRecord.h"
#include "game/features/holycity/HegemonyCityPointRecord.h"

#include <optional>
#include <vector>

class HegemonyCitySceneLayer;

// The holy city, which the strongest guild holds. All players meet there, walk about, and talk with its people. It is a
// scene of its own beside the cities of CityMapView, and is entered from the world map like them.
class HegemonyCityView : public IView {
public:
    HegemonyCityView();
    ~HegemonyCityView() override;

    void enter(int sceneId, const std::vector<HegemonyCityPointRecord>& people);
    // The first page makes the figures anew; later pages only add to the list.
    void setPlayers(int page, const std::vector<Ref<PlayerListRowRecord>>& players);
    void addPlayer(const Ref<PlayerListRowRecord>& player);
    void removePlayer(const Long64& roleId);

    const SceneNpcRecord* lastNpc() const { return lastNpc_ ? &*lastNpc_ : nullptr; } // whom the player has tapped last
    void refreshScene(); // he comes back, from the world map or a story

    void show() override;
    void close() override {}
    void clear() override;

private:
    void keep(const Ref<PlayerListRowRecord>& player);
    void onShown();
    void onLeft();
    void talkTo(const HegemonyCityPointRecord& npc);

    const Ref<HegemonyCitySceneLayer> scene_;
    int sceneId_ = 0; // by which the server knows the city; none before the first visit
    std::optional<HegemonyCityPointRecord> lastNpc_;
    std::vector<Ref<PlayerListRowRecord>> players_; // from one visit to the next, in the order in which they came
};
