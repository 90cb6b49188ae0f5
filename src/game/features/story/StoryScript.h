#pragma once
#include "game/features/story/StoryStepData.h"
#include "runtime/base/Ref.h"
#include "runtime/files/Xml.h"

#include <map>
#include <string>
#include <vector>

struct PlayerBriefData;

// A story as its file tells it:
//
//   <story>
//     <role><hero id="1"/><pet id="2" name="Zhang Fei" img="21002"/></role>
//     <movie>
//       <a step="0" type="0" img="50001"/>
//       <a step="1" type="41" target="2" dir="1" x="400" y="500"/>
//       <a step="2" type="21" target="2" dir="1" msg="Who goes there?"/>
//     </movie>
//   </story>
class StoryScript : public Object {
public:
    StoryScript(int storyId, const Xml& file, const PlayerBriefData& hero);

    const int id;
    std::map<int, std::vector<StoryStepData>> groups; // by their number, from 0; a group's steps begin together
    std::vector<std::string> files;                   // to be loaded before the story begins

private:
    void readStep(const Xml& step, const std::map<int, StoryActorData>& cast);
    void needFile(const std::string& path);
};
