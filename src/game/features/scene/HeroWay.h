#pragma once
#include "game/data/FindPathTargetRecord.h"
#include "runtime/time/Tween.h"

#include <optional>
#include <vector>

struct SceneIconPointRecord;

// The way that the hero finds by himself: to an NPC, a stage of a mission or a function, if need be over the world map.
// `SceneController` has the only one; other features reach it there.
//
// It always waits for one thing. When that cannot come any more, or takes too long, the way ends.
class HeroWay : public Object {
public:
    HeroWay();
    ~HeroWay() override;

    void begin(const FindPathTargetRecord& target); // nothing during a battle or a story
    void beginInCity(int npcId, int buildingId);    // who can be seen there: at once
    void end();                                     // the hero has arrived, or the player goes his own way
    bool isUnderWay() const { return state_ != State::NOWHERE; }
    std::optional<int> npcId() const; // with whom the hero wants to talk
    void forget();                    // its target too, which stays marked on the stage map after the end

    // ---- What happens meanwhile

    void mapReceived(const std::vector<Ref<SceneIconPointRecord>>& scenes); // and is about to be shown
    void cityReceived(int sceneId);
    void heroStopped();      // he runs no further: his scene has been left, or the building is not there
    void buildingReached();  // its function opens now
    void missionsReceived(); // the building has opened its list
    void stagesReceived();   // of one mission
    bool pointFindStage();   // marks the stage that is looked for on the stage map; false when it is not there

private:
    enum class State {
        NOWHERE,
        NEEDS_MAP,  // the list of the world's cities
        ON_MAP,     // his arrival in another city
        NEEDS_CITY, // what the server knows of that city
        DEPARTS,    // half a second, so that one sees where he is
        IN_CITY,    // his arrival at the building, and what opens there
    };

    void wait(State state, double seconds, void (HeroWay::*then)());
    void depart();
    void crossMap();
    void cityEntered();
    void walk();
    void openMission();

    State state_ = State::NOWHERE;
    std::optional<FindPathTargetRecord> target_;
    Ref<SceneIconPointRecord> city_; // on the world map
    Tween step_;
};
