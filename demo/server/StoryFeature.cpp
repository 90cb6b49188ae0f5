/*
 * Starts stories at the client and remembers them in a set until the client reports their end.
 * Finished quests and arrivals go through playOnce, which counts each story in the player's
 * numbers, while the event goes straight to play and leaves that count alone.
 */
#include "demo/server/StoryFeature.h"

#include "game/config/OpcodeTable.h"

namespace {

// As their files are named.
enum Story { OATH_IN_THE_PEACH_GARDEN = 1, VISITS_TO_THE_COTTAGE = 2, BORROWED_ARROWS = 3 };

const DemoFeature::Listed<StoryFeature> storyFeature;

} // namespace

StoryFeature::StoryFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_PLAY_STORY_OVER, &StoryFeature::CG_PLAY_STORY_OVER);
    event("story", &StoryFeature::play);
}

void StoryFeature::play(int story) {
    playing_.insert(story);
    player.send(OpcodeTable::GC_PLAY_STORY, ByteWriter().writeInt(story));
}

void StoryFeature::playOnce(int story) {
    // Each call raises the count, but just the one that finds 0 plays the story.
    if (player.number("story " + std::to_string(story))++ == 0)
        play(story);
}

void StoryFeature::finished(int quest) {
    if (quest == 100003)
        playOnce(OATH_IN_THE_PEACH_GARDEN);
    if (quest == 100009)
        playOnce(BORROWED_ARROWS);
}

void StoryFeature::arrived(int city) {
    constexpr int LETTER_FOR_THE_FERRYMAN = 100007, TAKEN = 1;
    if (city == 2 && player.number("quest " + std::to_string(LETTER_FOR_THE_FERRYMAN)) == TAKEN)
        playOnce(VISITS_TO_THE_COTTAGE);
}

void StoryFeature::CG_PLAY_STORY_OVER(ByteReader& body) {
    const int story = body.readInt();
    // A story is in the set once, even if it was started twice, so a second report of its end gets
    // the complaint.
    if (playing_.erase(story) == 0)
        player.server.complain("story " + std::to_string(story) + " is over, but was not playing");
}
