#pragma once
#include "game/features/scene/CharacterClip.h"
#include "runtime/time/Tween.h"

class StoryRoleBubble;
struct StoryStepData;

// A figure in a story.
class StoryRoleAvatar : public CharacterClip {
public:
    explicit StoryRoleAvatar(const StoryStepData& step); // the step in which the figure comes

    void run(const StoryStepData& step);
    void attack();
    void takeBlow(); // pushes the figure back for a moment
    void showBubble(const StoryStepData& step);
    void destroy() override;

private:
    Tween blow_;
    Ref<StoryRoleBubble> pop_; // made when the figure first says something
    Tween silence_;
};
