#pragma once
#include "runtime/display/Sprite.h"

#include <vector>

class BaseTextField;
class GuildActivityIcon;
class LabeledProgressBar;
struct GuildFunctionRecord;

// How far the guild has come, and what it can do together at which level.
class GuildActivityLevelPanel : public Sprite {
public:
    GuildActivityLevelPanel();

    void updateGuildLevel(int exp, int expMax, int level); // expMax: for the next level
    void setActivities(const std::vector<GuildFunctionRecord>& activities);

private:
    const Ref<BaseTextField> level_;
    const Ref<BaseTextField> missing_;
    const Ref<LabeledProgressBar> bar_;
    std::vector<Ref<GuildActivityIcon>> icons_;
};
