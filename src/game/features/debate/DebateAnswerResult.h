#pragma once
#include "runtime/display/Sprite.h"

class BaseTextField;

// How the player has answered so far, and how many questions follow.
class DebateAnswerResult : public Sprite {
public:
    DebateAnswerResult();

    void setScore(int correct, int wrong);
    void setRemainNum(int questions);

private:
    Ref<BaseTextField> score_, remaining_;
};
