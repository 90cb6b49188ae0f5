#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/data/PlayerListRowRecord.h"
#include "game/features/holycity/HegemonyCityPointRecord.h"
#include "runtime/time/Timer.h"

#include <map>
#include <vector>

class HegemonyCityNpcAvatar;
class HegemonyCityPlayerList;
class HegemonyCityRoleAvatar;
class HeroAvatar;

// The holy city as one sees it: its people, the other players who walk about, and the hero, who goes where the ground
// is tapped. At the right edge is a list of all who are there.
class HegemonyCitySceneLayer : public SceneBackground {
public:
    HegemonyCitySceneLayer();

    void placeHero(HeroAvatar* hero); // the figure that all cities share; the cover edition has none
    void setNpcs(const std::vector<HegemonyCityPointRecord>& npcs);
    void setPlayers(const std::vector<Ref<PlayerListRowRecord>>& players);
    void listPlayers(const std::vector<Ref<PlayerListRowRecord>>& players); // without figures
    void addPlayer(const Ref<PlayerListRowRecord>& player);
    void removePlayer(const Long64& roleId);

    void show() override;
    void leave() override;
    void clear() override;
    void onClick() override;
    void forget(); // for the next player

    Callback<void()> shownCallBack;
    Callback<void()> leftCallBack;                              // another city or the world map has taken its place
    Callback<void()> walkCallBack;                              // the hero sets off
    Callback<void(const HegemonyCityPointRecord&)> npcCallBack; // somebody was tapped

private:
    void addFigure(const PlayerListRowRecord& player);
    void removeFigure(const Long64& roleId);
    void removeFigures();
    void showFigures(bool on);
    void updateWandering(HegemonyCityRoleAvatar& figure);
    void sortDepth(); // who stands nearer covers who stands behind

    const Ref<Sprite> people_ = make<Sprite>(); // has the places of a window of 960 x 640 in the middle of the map
    const Ref<HegemonyCityPlayerList> list_;
    std::vector<Ref<HegemonyCityNpcAvatar>> npcs_;
    std::map<Long64, Ref<HegemonyCityRoleAvatar>> figures_; // some of the players
    Ref<HeroAvatar> hero_;
    bool areFiguresShown_ = true;
    bool isShown_ = false;
    Timer sorting_{200, 0, {this, &HegemonyCitySceneLayer::sortDepth}};
};
