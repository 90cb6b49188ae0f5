#include "demo/server/StoryFeature.h"

#include "game/config/OpcodeTable.h"

namespace {

const DemoFeature::Listed<StoryFeature> listed;

const std::map<std::string, int> STORIES = {{"oath", 1001}, {"cottage", 1002}, {"arrows", 1003}};

} // namespace

StoryFeature::StoryFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_PLAY_STORY_OVER, &StoryFeature::CG_PLAY_STORY_OVER);
}

void StoryFeature::play(const std::string& name) {
    playing_.insert(STORIES.at(name));
    player.send(OpcodeTable::GC_PLAY_STORY, ByteWriter().writeInt(STORIES.at(name)));
}

void StoryFeature::playOnce(const std::string& name) {
    if (player.number("story " + name)++ == 0)
        play(name);
}

void StoryFeature::finished(int quest) {
    if (quest == 100003)
        playOnce("oath");
    if (quest == 100009)
        playOnce("arrows");
}

void StoryFeature::arrived(int city) {
    constexpr int LETTER_FOR_THE_FERRYMAN = 100007, TAKEN = 1;
    if (city == 2 && player.number("quest " + std::to_string(LETTER_FOR_THE_FERRYMAN)) == TAKEN)
        playOnce("cottage");
}

void StoryFeature::CG_PLAY_STORY_OVER(ByteReader& body) {
    const int story = body.readInt();
    if (playing_.erase(story) == 0)
        player.server.complain("story " + std::to_string(story) + " is over, but was not playing");
}
