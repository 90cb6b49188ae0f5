#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class LoadImage;
struct StoryStepData;

// A bubble with the head of a figure and what the figure says.
class StoryRoleBubble : public Sprite, public IClickable {
public:
    StoryRoleBubble();

    void showInfo(const StoryStepData& step);
    void destroy();
    void onClick() override {} // taps on it lead nowhere

private:
    const Ref<LoadImage> icon_;
    const Ref<BaseTextField> desc_;
};
