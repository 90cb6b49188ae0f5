#pragma once
#include "game/features/scene/CharacterClip.h"
#include "runtime/time/Tween.h"

class StoryRoleBubble;
struct StoryStepData;

// A figure that plays in a story.
class StoryRoleAvatar : public CharacterClip {
public:
    explicit StoryRoleAvatar(const StoryStepData& step); // which shows it

    void run(const StoryStepData& step);
    void attack();
    void takeBlow(); // it is pushed back for a moment
    void showBubble(const StoryStepData& step);
    void destroy() override;

private:
    Tween blow_;
    Ref<StoryRoleBubble> pop_; // once it has said something
    Tween silence_;
};
