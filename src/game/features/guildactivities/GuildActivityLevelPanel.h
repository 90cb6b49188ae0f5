#pragma once
#include "runtime/display/Sprite.h"

#include <vector>

class BaseTextField;
class GuildActivityIcon;
class LabeledProgressBar;
struct GuildFunctionRecord;

// The level of the guild, and the activities that its levels open.
class GuildActivityLevelPanel : public Sprite {
public:
    GuildActivityLevelPanel();

    void updateGuildLevel(int exp, int expMax, int level); // expMax: what the next level needs
    void setActivities(const std::vector<GuildFunctionRecord>& activities);

private:
    const Ref<BaseTextField> level_;
    const Ref<BaseTextField> missing_;
    const Ref<LabeledProgressBar> bar_;
    std::vector<Ref<GuildActivityIcon>> icons_;
};
