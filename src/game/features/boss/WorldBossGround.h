#pragma once
#include "core/ani/SceneAnimations.h"
#include "core/data/Long64.h"
#include "game/features/scene/SceneBuildingRecord.h"
#include "runtime/display/Sprite.h"

#include <map>
#include <vector>

class CityBuildingSprite;
class HeroAvatar;

// The ground on which the world boss walks about. The player's hero and the other players stand at the buildings of the
// scene, and run to the boss to strike.
class WorldBossGround : public Sprite {
public:
    static constexpr size_t SHOWOTHERHUMANNUM = 30; // other players with a figure

    WorldBossGround() { add(figures_); }

    Callback<void(SceneBuildingRecord&)> buildingCallBack; // a building is tapped
    Callback<void()> bossCallBack;

    void setBuildings(const std::vector<Ref<SceneBuildingRecord>>& buildings);
    const SceneBuildingRecord* getBuilding(int id) const; // nothing when the scene has no such building

    // ---- The boss

    void showBoss(const std::string& name, const std::string& body, Point home); // a former figure fades out first
    bool hasBoss() const { return bool(boss_); }

    // ---- The hero

    void loadHero(const std::string& body, const std::string& name);
    void placeHero(const SceneBuildingRecord& building);
    bool heroRuns() const;
    void moveHero(const SceneBuildingRecord& building);
    void attack(const Callback<void()>& arrived); // the hero runs to the boss and jumps back, then `arrived` is called

    // ---- The others

    void addPlayer(const Long64& id, const std::string& name, const std::string& body, Point place);
    double roomAt(Point place) const; // distance to the nearest player
    void removePlayer(const Long64& id);
    double strike(const Long64& attacker, double delay); // seconds that the attacker runs; 0 for one without a figure

    // ---- All of them

    void halt();                           // the scene is covered: all who run jump back to their places
    void resume();                         // the scene is seen again: the boss walks on
    void setHeroSaturation(double amount); // -100: grey, 0: in full colour
    void clear();

private:
    struct Player {
        Ref<HeroAvatar> figure;
        Point place;
    };
    void makeBoss();
    void wander();
    Point pointNearHome() const;
    void addFigure(const Ref<HeroAvatar>& figure);

    std::vector<Ref<CityBuildingSprite>> buildings_;
    const Ref<Sprite> figures_ = make<Sprite>();
    SceneAnimations animations_; // kept for players who go and come back

    Ref<HeroAvatar> boss_;
    std::string bossName_, bossBody_;
    Point home_;
    bool isFading_ = false;

    Ref<HeroAvatar> hero_;
    Point heroPlace_;
    std::map<Long64, Player> players_;
    bool isHalted_ = true;
};
