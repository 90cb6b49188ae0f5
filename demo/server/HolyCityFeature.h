#pragma once
#include "demo/server/DemoFeature.h"
#include "runtime/time/Timer.h"

#include <vector>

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
    struct Visitor {
        Long64 roleId;
        std::string name, figure, fashion, guild, companion;
        int level, sex, quality;
    };

    void invite(int number);
    void write(ByteWriter& body, const Visitor& visitor) const;
    void change();

    std::vector<Visitor> visitors_;
    int next_ = 0; // who comes next
    Timer changing_{12'000, 0, {this, &HolyCityFeature::change}};
};
