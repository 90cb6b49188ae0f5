/*
 * Keeps the holy city's scene, its people and its list of players in step with the server.
 * Entering stores the scene id, brings the scene up if it has no parent and then hands over the
 * people. Player messages go through players_ first and then to the scene, so the figures can be
 * rebuilt from players_ when the hero returns. Callbacks from the scene lead the other way:
 * arriving, leaving, walking and taps on people end in calls here or in messages to the server.
 */
#include "game/features/holycity/HegemonyCityView.h"

#include "core/config/ResourcePaths.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/StageLayers.h"
#include "game/features/holycity/HegemonyCitySceneLayer.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/practice/IdlePracticeController.h"
#include "game/features/scene/CityMapView.h"
#include "game/features/scene/SceneMessages.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

namespace {

constexpr int NAME_PLATE = 14; // the city's name, as a picture

} // namespace

HegemonyCityView::HegemonyCityView() : scene_(make<HegemonyCitySceneLayer>()) {
    scene_->shownCallBack = {this, &HegemonyCityView::onShown};
    scene_->goneCallBack = {this, &HegemonyCityView::onLeft};
    scene_->npcCallBack = {this, &HegemonyCityView::talkTo};
    scene_->walkCallBack = [] { controllers().practice().stopPractice(); };
}

// Defined here because the header only declares HegemonyCitySceneLayer, while its full type is
// known in this file.
HegemonyCityView::~HegemonyCityView() = default;

bool HegemonyCityView::isOpen() const {
    return scene_->parent();
}

// The id is stored before show(), and the people are set on both paths, so a second call while the
// scene is up merely swaps the people.
void HegemonyCityView::enter(int sceneId, const std::vector<HegemonyCityPointRecord>& people) {
    sceneId_ = sceneId;
    if (!isOpen())
        show();
    scene_->setNpcs(people);
}

void HegemonyCityView::show() {
    views().city().showPathTip(false);
    views().mainHud().setSceneName(NAME_PLATE);
    // Stands before the early return, so the background is requested even if the scene is already
    // the current one.
    scene_->loadBackground(ResourcePaths::HEGEMONCITYMAP);
    if (views().stageLayers->currentScene() == scene_)
        return; // showing it again would leave it first
    scene_->placeHero(controllers().playerProps().hero());
    views().changeScene(scene_); // tells the server which city the player leaves
    views().city().moveToHolyCity();
}

void HegemonyCityView::refreshScene() {
    if (sceneId_ == 0)
        return; // the player has never been there
    SceneMessages::CG_ENTER_SCENE(sceneId_, 0);
    scene_->setPlayers(players_);
    show();
}

void HegemonyCityView::onShown() {
    views().city().refreshFollowers();
}

// The scene is gone, so lastNpc() gives nullptr until someone is tapped again.
void HegemonyCityView::onLeft() {
    lastNpc_.reset();
    SceneMessages::CG_LEAVE_SCENE(sceneId_);
}

void HegemonyCityView::talkTo(const HegemonyCityPointRecord& npc) {
    PopupMenu::hide(); // that of another player may still be open
    // Stored as a copy before the message goes out, so lastNpc() already names this one when an
    // answer comes.
    lastNpc_ = npc;
    SceneMessages::CG_CLICK_NPC(npc.id);
}

// ---- The other players

void HegemonyCityView::keep(const Ref<PlayerListRowRecord>& player) {
    // A known roleId has its record replaced in place, so nobody is listed twice and the order of
    // arrival holds.
    const auto known = std::ranges::find(players_, player->roleId, &PlayerListRowRecord::roleId);
    if (known == players_.end())
        players_.push_back(player);
    else
        *known = player;
}

// The scene receives the whole of players_, not just this page. With 3 players kept, a page of 2
// known and 1 new hands over 4.
void HegemonyCityView::setPlayers(int page, const std::vector<Ref<PlayerListRowRecord>>& players) {
    std::ranges::for_each(players, [this](const Ref<PlayerListRowRecord>& player) { keep(player); });
    if (page == 1)
        scene_->setPlayers(players_);
    else
        scene_->listPlayers(players_);
}

void HegemonyCityView::addPlayer(const Ref<PlayerListRowRecord>& player) {
    keep(player);
    scene_->addPlayer(player);
}

// An id that is not in players_ erases nothing, and the scene is told in either case.
void HegemonyCityView::removePlayer(const Long64& roleId) {
    std::erase_if(players_, [&](const Ref<PlayerListRowRecord>& player) { return player->roleId == roleId; });
    scene_->removePlayer(roleId);
}
