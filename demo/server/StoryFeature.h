#pragma once
#include "demo/server/DemoFeature.h"

#include <set>

// Stories of the old days. Each comes once, after a quest or when one leads into a new city; "story 1" lets it come
// whenever somebody wants it.
class StoryFeature : public DemoFeature {
public:
    explicit StoryFeature(DemoPlayer& owner);

    void finished(int quest);
    void arrived(int city);
    bool isPlaying() const { return !playing_.empty(); }

private:
    void CG_PLAY_STORY_OVER(ByteReader& body);
    void play(int story);
    void playOnce(int story);

    std::set<int> playing_; // what the client has not reported to be over
};
