/*
 * Runs the ground of the boss scene: the boss wanders around his home, while the hero and the
 * other players run to him and jump back to their places. Buildings lie below figures_, which
 * holds all the figures. Each figure has a stored place apart from its current position, and
 * halt() uses it to put interrupted runners back. isHalted_ holds back wandering and strikes until
 * resume(). The hero must be loaded before he is placed or moved, and attack() needs the boss as
 * well.
 */
#include "game/features/boss/WorldBossGround.h"

#include "core/config/ResourcePaths.h"
#include "core/config/SceneTypeIds.h"
#include "core/utils/ColorMatrixUtil.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/DistanceUtil.h"
#include "game/features/scene/CityBuildingSprite.h"
#include "game/features/scene/HeroAvatar.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

namespace {

constexpr int RANGE = 60;         // px that the boss walks from his home, in each direction
constexpr double BOSS_SPEED = 30; // px a second
constexpr double SPEED = 200;     // px a second, of all other figures
constexpr double FADE = 2;
constexpr double BEFORE_DOOR = 10;

double wayBetween(Point from, Point to) {
    return DistanceUtil::dist2(toInt(from.x), toInt(from.y), toInt(to.x), toInt(to.y));
}

} // namespace

// Figures further down stand before the others.
void WorldBossGround::addFigure(const Ref<HeroAvatar>& figure) {
    // Figures of equal y go in front of those already there: among 100, 200 and 300, a new 200
    // lands at index 2. The position must therefore be set before the figure is added.
    int place = 0;
    while (place < figures_->childCount() && figures_->childAt(place)->y() <= figure->y())
        ++place;
    figures_->addAt(figure, place);
    // The hero stays in front of everyone. He may be loaded but not yet placed, hence the look at
    // his parent.
    if (hero_ && hero_->parent())
        DisplayUtil::bringTop(hero_);
}

// ---- Buildings

void WorldBossGround::setBuildings(const std::vector<Ref<SceneBuildingRecord>>& buildings) {
    for (const Ref<CityBuildingSprite>& building : std::exchange(buildings_, {}))
        building->destroy();
    for (const Ref<SceneBuildingRecord>& building : buildings) {
        const Ref<CityBuildingSprite> sprite = CityBuildingSprite::fetch();
        sprite->setData(building);
        sprite->clickCallBack = {this, [this](SceneBuildingRecord& tapped) { buildingCallBack(tapped); }};
        // Just below the figures. The index grows with each building, so later ones in the list
        // cover earlier ones.
        addAt(sprite, indexOf(figures_));
        buildings_.push_back(sprite);
    }
}

// Null if no building has this id. Don't keep the pointer past the next setBuildings(), which
// destroys the sprites.
const SceneBuildingRecord* WorldBossGround::getBuilding(int id) const {
    for (const Ref<CityBuildingSprite>& building : buildings_)
        if (building->data()->id == id)
            return building->data();
    return nullptr;
}

// ---- The boss

void WorldBossGround::showBoss(const std::string& name, const std::string& body, Point home) {
    // Compared before the fields are overwritten. A boss with the same body keeps his figure, and
    // his next walk already uses the new home.
    const bool isSame = boss_ && body == bossBody_ && !isFading_;
    bossName_ = name;
    bossBody_ = body;
    home_ = home;
    if (isSame)
        return;
    animations_.load({ResourcePaths::getCharPath(body)}); // while the former figure fades
    // Without a figure there is nothing to fade, and on a halted ground the change happens at
    // once.
    if (!boss_ || isHalted_)
        return makeBoss();
    isFading_ = true;
    // makeBoss() reads the body only when the fade is over, so it uses the latest one.
    Tween::to(boss_, FADE).alpha(0).done({this, &WorldBossGround::makeBoss});
}

void WorldBossGround::makeBoss() {
    isFading_ = false;
    if (boss_)
        boss_->destroy();
    boss_ = make<HeroAvatar>();
    boss_->load(bossBody_);
    boss_->setNameLabel(bossName_, true);
    boss_->setPosition(pointNearHome());
    boss_->clickCallBack = {this, [this] { bossCallBack(); }};
    addFigure(boss_);
    wander();
}

Point WorldBossGround::pointNearHome() const {
    return home_ + Point{double(randomInt(-RANGE, RANGE)), double(randomInt(-RANGE, RANGE))};
}

// Each walk ends by calling this again, so the boss keeps moving until halt() stops his tweens.
void WorldBossGround::wander() {
    if (isHalted_ || !boss_)
        return;
    const Point place = pointNearHome();
    // Runs after the delay, when this method has long returned, so the goal is copied. Until then
    // the boss stands.
    const auto start = [this, place] {
        boss_->setActionType(HeroAvatar::RUN);
        boss_->setDir(place.x < boss_->x() ? -1 : 1);
    };
    const auto arrive = [this] {
        boss_->setActionType(HeroAvatar::STAND);
        wander();
    };
    // Speed stays the same for any distance: 90 px take 3 seconds.
    Tween::to(boss_, wayBetween(boss_->position(), place) / BOSS_SPEED)
        .x(place.x)
        .y(place.y)
        .ease(&Ease::linear)
        .delay(randomInt(2, 3))
        .started({this, start})
        .done({this, arrive});
}

// ---- The hero

void WorldBossGround::loadHero(const std::string& body, const std::string& name) {
    if (!hero_)
        hero_ = make<HeroAvatar>();
    hero_->load(body);
    hero_->setNameLabel(name, true);
}

void WorldBossGround::placeHero(const SceneBuildingRecord& building) {
    heroPlace_ = {double(building.x), building.y - BEFORE_DOOR};
    // A run still under way would carry him off again, so it is stopped before he is set down.
    hero_->stopRunning();
    hero_->setPosition(heroPlace_);
    addFigure(hero_);
}

bool WorldBossGround::heroRuns() const {
    return hero_ && hero_->actionType() == HeroAvatar::RUN;
}

void WorldBossGround::moveHero(const SceneBuildingRecord& building) {
    // Stored before he arrives, so a halt in the middle of the run puts him at the goal.
    heroPlace_ = {double(building.x), building.y - BEFORE_DOOR};
    hero_->runTo(heroPlace_, heroPlace_, {});
}

// Runs to where the boss is now, even if he walks on meanwhile. The hero is back at his place
// before the caller hears of the arrival.
void WorldBossGround::attack(const Callback<void()>& arrived) {
    const Point place = boss_->position();
    hero_->runTo(place, place, {this, [this, arrived] {
                                    hero_->setPosition(heroPlace_);
                                    arrived();
                                }});
}

// ---- The others

void WorldBossGround::addPlayer(const Long64& id, const std::string& name, const std::string& body, Point place) {
    // A player already here keeps his figure, and newcomers beyond the limit are left out.
    if (players_.contains(id) || players_.size() >= SHOWOTHERHUMANNUM)
        return;
    animations_.load({ResourcePaths::getCharPath(body)});
    const auto figure = make<HeroAvatar>();
    figure->load(body);
    figure->setNameLabel(name);
    figure->setPosition(place);
    addFigure(figure);
    players_[id] = {figure, place};
}

// The distance from a place to the nearest occupied one: with others 120 and 50 px away it is 50.
// Stored places count, not current positions, so a figure out on a strike still keeps its spot.
double WorldBossGround::roomAt(Point place) const {
    double room = hero_ ? wayBetween(heroPlace_, place) : SceneTypeIds::BACKGROUND_WIDTH;
    for (const auto& [id, player] : players_)
        room = std::min(room, wayBetween(player.place, place));
    return room;
}

void WorldBossGround::removePlayer(const Long64& id) {
    if (const auto found = players_.extract(id))
        found.mapped().figure->destroy();
}

// Returns how many seconds the run should take, without the delay, or 0 if there is none. It is
// measured from the boss's present position: 300 px give 1.5.
double WorldBossGround::strike(const Long64& attacker, double delay) {
    const auto found = players_.find(attacker);
    if (isHalted_ || !boss_ || found == players_.end() || found->second.figure->actionType() == HeroAvatar::RUN)
        return 0;
    const auto& [figure, place] = found->second;
    // The delay may outlast a halt, the boss or the start of another run, so the conditions are
    // checked again. The home is copied because the player's entry may be gone by then.
    const auto run = [this, runner = figure.get(), home = place] {
        if (isHalted_ || !boss_ || runner->actionType() == HeroAvatar::RUN)
            return;
        const Point target = boss_->position();
        runner->runTo(target, target, {runner, [runner, home] { runner->setPosition(home); }});
    };
    Tween::call(delay, {figure.get(), run});
    return wayBetween(figure->position(), boss_->position()) / SPEED;
}

// ---- All of them

void WorldBossGround::halt() {
    // Set first, because makeBoss() below ends in wander(), which must not start a walk now.
    isHalted_ = true;
    if (boss_) {
        Tween::stopAll(boss_);
        // Stopping the tweens has also stopped the fade that would have led to makeBoss(), so the
        // new figure is made here.
        if (isFading_)
            makeBoss();
        boss_->setActionType(HeroAvatar::STAND);
    }
    if (hero_ && hero_->stopRunning())
        hero_->setPosition(heroPlace_);
    for (const auto& [id, player] : players_)
        if (player.figure->stopRunning())
            player.figure->setPosition(player.place);
}

void WorldBossGround::resume() {
    // Only the first call after a halt starts the boss; another would begin a second chain of
    // walks beside the first.
    if (std::exchange(isHalted_, false))
        wander();
}

void WorldBossGround::setHeroSaturation(double amount) {
    if (hero_)
        ColorMatrixUtil::adjustSaturation(hero_, amount, amount != 0);
}

void WorldBossGround::clear() {
    // Stops all movement before the figures are destroyed. The ground stays halted afterwards, so
    // a boss shown next stands still until resume().
    halt();
    setBuildings({});
    animations_.clear();
    for (const auto& [id, player] : std::exchange(players_, {}))
        player.figure->destroy();
    for (Ref<HeroAvatar>* figure : {&boss_, &hero_})
        if (const Ref<HeroAvatar> gone = std::exchange(*figure, nullptr))
            gone->destroy();
}
