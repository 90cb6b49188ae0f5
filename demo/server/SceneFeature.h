#pragma once
#include "demo/server/DemoFeature.h"

// A building of the cities, as the client finds its way there.
struct DemoPlace {
    int city, building;
    std::string name;

    static DemoPlace ofPerson(int person); // where he stands
    static DemoPlace ofMissions(int city); // where they begin
};

// Three cities with their buildings and people, and the map between them.
class SceneFeature : public DemoFeature {
public:
    explicit SceneFeature(DemoPlayer& owner);

    void talk(int person); // he says something, and what QuestFeature has for him can be chosen
    static std::string nameOf(int person);

    void enter() override;

private:
    int& current() { return player.number("scene", 1); }

    void CG_ENTER_SCENE(ByteReader& body);
    void CG_LEAVE_SCENE(ByteReader& body);
    void CG_OPEN_WORLDMAP(ByteReader&);
    void CG_CLICK_BUILDING(ByteReader& body);
    void CG_CLICK_NPC(ByteReader& body);
    void CG_CLICK_NPC_FUNC(ByteReader& body);

    void sendScene(int id);
    void sendWanderer();
};
