#pragma once
#include "demo/server/DemoFeature.h"

#include <set>
#include <string>

// Stories of the old days. Each comes once, after a quest or when one leads into a new city; by its name it comes
// whenever somebody wants it: "oath", "cottage", "arrows".
class StoryFeature : public DemoFeature {
public:
    explicit StoryFeature(DemoPlayer& owner);

    void play(const std::string& name);
    void finished(int quest);
    void arrived(int city);

private:
    void CG_PLAY_STORY_OVER(ByteReader& body);
    void playOnce(const std::string& name);

    std::set<int> playing_; // that the client has not reported to be over
};
