/*
 * Keeps the hero, the city's own people and the other players' figures together in people_, and
 * the player list in the front layer. News of players changes figures and rows side by side.
 * updateWandering brings each figure in line with two flags, areFiguresShown_ and isShown_, and
 * has to run after either changes. sortDepth puts the figures in drawing order and then settles
 * which names can be seen.
 */
#include "game/features/holycity/HegemonyCitySceneLayer.h"

#include "core/config/SceneTypeIds.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "game/features/holycity/HegemonyCityNamePlate.h"
#include "game/features/holycity/HegemonyCityNpcAvatar.h"
#include "game/features/holycity/HegemonyCityPlayerList.h"
#include "game/features/holycity/HegemonyCityRoleAvatar.h"

#include <algorithm>
#include <ranges>

namespace {

// Limits the figures but not the rows: of 40 players, 31 stand in the city and all 40 are listed.
constexpr size_t MOST_FIGURES = 31;
constexpr double LIST_TOP = 200;
constexpr int HEIGHT_DIFFER = 360; // from the height of the window to that of the list
constexpr Point GATE{300, 300};    // the hero arrives there

bool isWalkable(Point place) {
    // The edges themselves do not count: x 100 is refused, x 101 is accepted.
    return place.x > 100 && place.x < 900 && place.y > 100 && place.y < 600;
}

} // namespace

HegemonyCitySceneLayer::HegemonyCitySceneLayer()
    : list_(make<HegemonyCityPlayerList>(StageLayers::WIN_HEIGHT - HEIGHT_DIFFER)) {
    id = SceneTypeIds::HEGEMONCITY;
    layerType = SceneTypeIds::BOTTOM;
    people_->setPosition((SceneTypeIds::BACKGROUND_WIDTH - StageLayers::WIN_WIDTH_MIN) / 2.0,
                         (SceneTypeIds::BACKGROUND_HEIGHT - StageLayers::WIN_HEIGHT_MIN) / 2.0);
    // Taking the index of frontLayer puts the people just beneath it, so the list covers them.
    addAt(people_, indexOf(frontLayer));
    list_->setY(LIST_TOP);
    list_->showFiguresCallBack = {this, &HegemonyCitySceneLayer::showFigures};
    frontLayer->add(list_);
}

void HegemonyCitySceneLayer::placeHero(HeroAvatar* hero) {
    // Stored even when it is null; show, leave and onClick check for that.
    hero_ = hero;
    if (!hero)
        return;
    hero->setActionType(HeroAvatar::STAND);
    hero->setPosition(GATE);
    people_->add(hero);
}

void HegemonyCitySceneLayer::setNpcs(const std::vector<HegemonyCityPointRecord>& npcs) {
    // Figures are made only when there are too few, and are kept. With 3 at hand and 5 records,
    // two are added; if 2 records follow, the other three leave the stage but stay in npcs_ for
    // later.
    while (npcs_.size() < npcs.size()) {
        npcs_.push_back(make<HegemonyCityNpcAvatar>());
        npcs_.back()->npcCallBack = {this, [this](const HegemonyCityPointRecord& npc) { npcCallBack(npc); }};
    }
    for (size_t i = 0; i < npcs_.size(); ++i)
        if (i < npcs.size()) {
            npcs_[i]->setData(npcs[i]);
            people_->add(npcs_[i]);
        } else {
            npcs_[i]->removeFromParent();
        }
    sortDepth();
}

// ---- The other players

void HegemonyCitySceneLayer::setPlayers(const std::vector<Ref<PlayerListRowRecord>>& players) {
    removeFigures();
    for (const Ref<PlayerListRowRecord>& player : players)
        addFigure(*player);
    sortDepth();
    listPlayers(players);
}

void HegemonyCitySceneLayer::listPlayers(const std::vector<Ref<PlayerListRowRecord>>& players) {
    list_->update(players);
}

// The old figure has to go first. addFigure would overwrite its entry in the map, and the figure
// would stay on the stage with nothing left to remove it. Its place also becomes free under the
// limit. A player beyond the limit still gets his row.
void HegemonyCitySceneLayer::addPlayer(const Ref<PlayerListRowRecord>& player) {
    removeFigure(player->roleId); // he may have been here before
    addFigure(*player);
    list_->addItem(player);
}

void HegemonyCitySceneLayer::removePlayer(const Long64& roleId) {
    // A player beyond the limit has no figure; this then does nothing, and only his row goes.
    removeFigure(roleId);
    list_->removeRow(roleId);
}

void HegemonyCitySceneLayer::addFigure(const PlayerListRowRecord& player) {
    if (figures_.size() >= MOST_FIGURES)
        return;
    const Ref<HegemonyCityRoleAvatar> figure = HegemonyCityRoleAvatar::fetch();
    figure->setPlayer(player);
    figures_[player.roleId] = figure;
    updateWandering(*figure);
}

void HegemonyCitySceneLayer::removeFigure(const Long64& roleId) {
    const auto found = figures_.find(roleId);
    if (found == figures_.end())
        return;
    // This reference keeps the figure alive once its entry in the map is erased.
    const Ref<HegemonyCityRoleAvatar> figure = found->second;
    figures_.erase(found);
    figure->destroy();
}

void HegemonyCitySceneLayer::removeFigures() {
    // figures_ is already empty while the loop runs over the old map, so nothing that destroy sets
    // off can disturb the loop through it.
    for (const auto& [roleId, figure] : std::exchange(figures_, {}))
        figure->destroy();
}

void HegemonyCitySceneLayer::showFigures(bool on) {
    areFiguresShown_ = on;
    for (const auto& [roleId, figure] : figures_)
        updateWandering(*figure);
    sortDepth();
}

void HegemonyCitySceneLayer::updateWandering(HegemonyCityRoleAvatar& figure) {
    // Hidden figures leave the stage but stay in figures_, so they can come back without new data.
    if (!areFiguresShown_)
        figure.removeFromParent();
    else if (!figure.parent())
        people_->add(&figure);
    // Walking needs both flags. After the city has been left, figures may stay on the stage, but
    // they stand still.
    if (areFiguresShown_ && isShown_)
        figure.startWander();
    else
        figure.stopWander();
}

void HegemonyCitySceneLayer::sortDepth() {
    // A copy is sorted, since addAt changes the children further down. A smaller y is drawn first
    // and so lies behind; at the same y, the smaller x does. The stable sort keeps figures at the
    // very same place from swapping.
    std::vector<Ref<DisplayObject>> order = people_->children();
    std::ranges::stable_sort(order, {},
                             [](const Ref<DisplayObject>& person) { return std::pair(person->y(), person->x()); });
    // After each step the children up to i are in their final order, so only those out of place
    // are moved. To get from A B C to C A B, moving C to the front is enough.
    for (int i = 0; i < int(order.size()); ++i)
        if (people_->childAt(i) != order[size_t(i)])
            people_->addAt(order[size_t(i)], i);
    // Depends on the new order, so it comes last.
    giveNamesRoom();
}

// In a crowd, names that lie over each other cannot be read. Those of the city's own people always show, and of the
// players' names those that nobody further in front covers with another one.
void HegemonyCitySceneLayer::giveNamesRoom() {
    std::vector<Rect> taken;
    // These plates claim their room before any player's does. Spare figures that are off the stage
    // claim none.
    for (const Ref<HegemonyCityNpcAvatar>& npc : npcs_)
        if (npc->parent())
            taken.push_back(npc->plate->bounds(people_));
    // Runs from the front to the back, as later children are drawn on top. If A in front covers
    // part of B's plate, B's name is hidden. A hidden plate claims no room, so C behind it, which
    // touches only B's, is shown.
    for (const Ref<DisplayObject>& person : people_->children() | std::views::reverse)
        if (const auto* player = dynamic_cast<const HegemonyCityRoleAvatar*>(person.get())) {
            const Rect place = player->plate->bounds(people_);
            const bool isFree = std::ranges::none_of(taken, [&](const Rect& other) { return other.intersects(place); });
            player->plate->setVisible(isFree);
            if (isFree)
                taken.push_back(place);
        }
}

// ---- Coming and going

void HegemonyCitySceneLayer::show() {
    // Set before the loop, because updateWandering reads it to decide who walks.
    isShown_ = true;
    if (hero_)
        hero_->play();
    for (const auto& [roleId, figure] : figures_)
        updateWandering(*figure);
    sorting_.start();
    shownCallBack();
}

void HegemonyCitySceneLayer::leave() {
    isShown_ = false;
    sorting_.stop();
    if (hero_)
        hero_->stopRunning();
    // The figures keep their places and only stop; show sets them wandering again.
    for (const auto& [roleId, figure] : figures_)
        figure->stopWander();
}

void HegemonyCitySceneLayer::clear() {
    // The figures go back to their pool before the base class clears the scene.
    removeFigures();
    SceneBackground::clear();
}

void HegemonyCitySceneLayer::onClick() {
    SceneBackground::onClick();
    // Measured in people_, the same space as the places of the figures, so the offset of that
    // layer needs no correction.
    const Point place = people_->pointer();
    // The base class has had the tap by now; without a hero, or outside the walkable area, nothing
    // more happens.
    if (!hero_ || !isWalkable(place))
        return;
    hero_->runTo(place, place, {});
    walkCallBack();
}
