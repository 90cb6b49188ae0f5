#pragma once
#include "demo/server/DemoFeature.h"

#include <map>
#include <vector>

struct DemoQuest;

// The quests of the first two cities: a main line and a few beside it. Their rewards really arrive. Other features tell
// here what may bring a quest on:
//
//   player.feature<QuestFeature>().won(1002); // a stage: 1000 times its city, and its number
class QuestFeature : public DemoFeature {
public:
    explicit QuestFeature(DemoPlayer& owner);

    void won(int stage);
    void check(); // the player has risen or found something

    // What an NPC has for the player, and what happens when he chooses it.
    void writeChoices(ByteWriter& talk, int person, int others, const ByteWriter& otherChoices) const;
    void choose(int person, int quest);

    void enter() override;

private:
    enum State { UNTOUCHED, TAKEN, HANDED_IN };

    void CG_ACCEPT_QUEST(ByteReader& body);
    void CG_FINISH_QUEST(ByteReader& body);
    void CG_GIVE_UP_QUEST(ByteReader& body);

    int& state(const DemoQuest& quest) const;
    int& done(const DemoQuest& quest, size_t goal) const;
    int count(const DemoQuest& quest, size_t goal) const;
    bool isAccomplished(const DemoQuest& quest) const;
    std::vector<const DemoQuest*> all(State state) const; // those that can be taken, for UNTOUCHED
    void write(ByteWriter& body, const DemoQuest& quest) const;
    void writeTask(ByteWriter& body, const DemoQuest& quest) const;
    void sendList(State state);
    void tellTaken(const DemoQuest& quest);
    void leadOn();
    void reward(const DemoQuest& quest);
    void tell(const std::string& text);

    std::map<std::pair<int, size_t>, int> told_; // how far each goal is, as the client knows it
};
