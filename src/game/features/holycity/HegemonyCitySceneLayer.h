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

// The scene of the holy city, with its people, the other players and the hero. The hero walks to where the ground is
// tapped. A list of all players who are there stands at the right edge.
class HegemonyCitySceneLayer : public SceneBackground {
public:
    HegemonyCitySceneLayer();

    void placeHero(HeroAvatar* hero); // all cities share this figure; the cover edition has none
    void setNpcs(const std::vector<HegemonyCityPointRecord>& npcs);
    void setPlayers(const std::vector<Ref<PlayerListRowRecord>>& players);
    void listPlayers(const std::vector<Ref<PlayerListRowRecord>>& players); // without figures
    void addPlayer(const Ref<PlayerListRowRecord>& player);
    void removePlayer(const Long64& roleId);

    void show() override;
    void leave() override;
    void clear() override;
    void onClick() override;

    Callback<void()> shownCallBack;
    Callback<void()> walkCallBack;                              // the hero sets off
    Callback<void(const HegemonyCityPointRecord&)> npcCallBack; // one of the people was tapped

private:
    void addFigure(const PlayerListRowRecord& player);
    void removeFigure(const Long64& roleId);
    void removeFigures();
    void showFigures(bool on);
    void updateWandering(HegemonyCityRoleAvatar& figure);
    void sortDepth(); // figures further down stand before the others
    void giveNamesRoom();

    const Ref<Sprite> people_ = make<Sprite>(); // its origin is that of a window of 960 x 640 in the middle of the map
    const Ref<HegemonyCityPlayerList> list_;
    std::vector<Ref<HegemonyCityNpcAvatar>> npcs_;
    std::map<Long64, Ref<HegemonyCityRoleAvatar>> figures_; // some of the players
    Ref<HeroAvatar> hero_;
    bool areFiguresShown_ = true;
    bool isShown_ = false;
    Timer sorting_{200, 0, {this, &HegemonyCitySceneLayer::sortDepth}};
};
