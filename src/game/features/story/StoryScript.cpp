/*
 * Turns the XML of a story into numbered groups of steps and a list of the picture files that
 * these steps show. The constructor gathers the cast first and then reads the steps in file order,
 * so that a step can copy its actor at once. Reading a step puts it into its group and notes what
 * it needs in files, which StoryScriptController has loaded before the story is played.
 */
#include "game/features/story/StoryScript.h"

#include "core/config/ResourcePaths.h"
#include "game/features/player/PlayerBriefData.h"
#include "game/features/story/StoryStepTypes.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

#include <algorithm>

namespace {

constexpr int MOST_GROUPS = 10'000;

int number(const Xml& element, const char* attribute) {
    return toInt(element.attribute(attribute));
}

// "x,y,width,height"
Rect rectOf(const std::string& text) {
    std::vector<std::string> parts = split(text, ",");
    // A short text is filled up with empty parts and a long one is cut, so the four reads below
    // stay in range: "10,20,300" becomes "10", "20", "300" and "".
    parts.resize(4);
    return {double(toInt(parts[0])), double(toInt(parts[1])), double(toInt(parts[2])), double(toInt(parts[3]))};
}

// Where an id occurs twice, the later actor wins. The hero's figure and name come from the player,
// whatever the file says.
std::map<int, StoryActorData> castOf(const Xml& file, const PlayerBriefData& hero) {
    std::map<int, StoryActorData> cast;
    for (const Xml& role : file.children("role"))
        for (const Xml& actor : role.children()) {
            const int id = number(actor, "id");
            if (actor.name() == StoryStepTypes::HERO)
                cast[id] = {id, hero.bodyImg, hero.name};
            else
                cast[id] = {id, actor.attribute("img"), actor.attribute("name")};
        }
    return cast;
}

} // namespace

StoryScript::StoryScript(int storyId, const Xml& file, const PlayerBriefData& hero) : id(storyId) {
    const std::map<int, StoryActorData> cast = castOf(file, hero);
    for (const Xml& movie : file.children("movie"))
        for (const Xml& step : movie.children())
            readStep(step, cast);
}

void StoryScript::readStep(const Xml& file, const std::map<int, StoryActorData>& cast) {
    const int group = number(file, "step");
    // Groups run from 0 to 9999. A step with another number is dropped before it can note a file.
    if (group < 0 || group >= MOST_GROUPS)
        return;
    StoryStepData step;
    step.type = number(file, "type");
    step.condtion = number(file, "condtion");
    if (step.condtion == StoryStepTypes::CONDTION_CLICK_RECT)
        step.rect = rectOf(file.attribute("rect"));
    step.dir = number(file, "dir");
    step.x = number(file, "x");
    step.y = number(file, "y");
    step.tox = number(file, "tox");
    step.toy = number(file, "toy");
    step.img = file.attribute("img");
    step.msg = file.attribute("msg");
    step.play = file.attribute("play");
    step.time = number(file, "time");
    step.swing = number(file, "swing");
    step.loop = number(file, "loop");
    // An id outside the cast leaves the target empty, and the cases below that need a figure then
    // note no file.
    if (const auto target = cast.find(number(file, "target")); target != cast.end())
        step.target = target->second;

    switch (step.type) {
    case StoryStepTypes::TYPE_BG:
        needFile(ResourcePaths::getMapPath(step.img));
        break;
    case StoryStepTypes::TYPE_EFFECT:
        needFile(ResourcePaths::getEffectPath(step.img));
        break;
    case StoryStepTypes::TYPE_PLAY_IMG:
        needFile(ResourcePaths::getStoryImg(step.img));
        break;
    case StoryStepTypes::TYPE_BODY_TALK:
        // The body "21002" asks for the portrait "210020", the same name that StorySpeakerBox
        // loads later.
        if (step.target)
            needFile(ResourcePaths::getNpcBodyHeadIcon(step.target->body + "0"));
        break;
    case StoryStepTypes::TYPE_SHOW_ROLE:
    case StoryStepTypes::TYPE_MOVE_ROLE:
    case StoryStepTypes::TYPE_PLAYACTION_ROLE:
        if (step.target)
            needFile(ResourcePaths::getCharPath(step.target->body));
        break;
    }
    // Steps with the same number share a group even from different movies, in file order. The move
    // comes last because the switch still reads the step.
    groups[group].push_back(std::move(step));
}

// A path is kept once, at its first use.
void StoryScript::needFile(const std::string& path) {
    if (!path.empty() && std::ranges::find(files, path) == files.end())
        files.push_back(path);
}
