#pragma once
#include "demo/server/DemoFeature.h"
#include "runtime/time/Timer.h"

#include <vector>

struct DemoNeighbour;

// The holy city, which the best guild holds: its people, and thirty players who meet there. Now and then one of them
// goes, and another one comes.
class HolyCityFeature : public DemoFeature {
public:
    explicit HolyCityFeature(DemoPlayer& owner);

    static constexpr int SCENE = 4; // beside the cities of SceneFeature

    void writeMapPlace(ByteWriter& map) const; // on the world map
    void arrive(bool isNew);                   // the client does not show the city yet
    void leave() { changing_.stop(); }

private:
    void invite(size_t number);
    static void write(ByteWriter& body, const DemoNeighbour& who);
    void change();

    std::vector<const DemoNeighbour*> visitors_;
    size_t next_ = 0; // who comes next
    Timer changing_{12'000, 0, {this, &HolyCityFeature::change}};
};
