#pragma once
#include "game/data/FindPathTargetRecord.h"
#include "runtime/time/Tween.h"

#include <optional>
#include <vector>

struct SceneIconPointRecord;

// The way that the hero finds by himself to an NPC, a stage of a mission or a function, if need be over the world map.
// The `SceneController` has the only one, where other features reach it.
//
// A way always waits for one thing, see State. When that thing cannot come any more, or takes too long, the way ends.
class HeroWay : public Object {
public:
    HeroWay();
    ~HeroWay() override;

    void begin(const FindPathTargetRecord& target); // nothing during a battle or a story
    void beginInCity(int npcId, int buildingId);    // to an NPC of the city that the player sees
    void end();                                     // the hero has arrived, or the player goes another way
    bool isUnderWay() const { return state_ != State::NOWHERE; }
    std::optional<int> npcId() const; // the NPC to whom the way leads, if it leads to one
    void forget();                    // ends the way, and unmarks its stage on the stage map

    // ---- What happens meanwhile

    void mapReceived(const std::vector<Ref<SceneIconPointRecord>>& scenes); // the world map has come, and opens next
    void cityReceived(int sceneId);                                         // the server has told of a new city
    void heroStopped();      // the player has left the hero's scene, or the building is not there
    void buildingReached();  // the hero has arrived, and the building's function opens next
    void missionsReceived(); // the building has opened its list of missions
    void stagesReceived();   // a mission has opened its list of stages
    bool pointFindStage();   // marks the stage to which the way leads on the stage map; false when it is not there

private:
    enum class State {
        NOWHERE,
        NEEDS_MAP,  // waits for the list of the world's cities
        ON_MAP,     // waits until the hero arrives in another city
        NEEDS_CITY, // waits for what the server knows of that city
        DEPARTS,    // waits half a second, so that the player sees where the hero is
        IN_CITY,    // waits until the hero arrives at the building, and for what opens there
    };

    void wait(State state, double seconds, void (HeroWay::*then)());
    void depart();
    void crossMap();
    void cityEntered();
    void walk();
    void openMission();

    State state_ = State::NOWHERE;
    std::optional<FindPathTargetRecord> target_;
    Ref<SceneIconPointRecord> city_; // the target's city on the world map
    Tween step_;
};
