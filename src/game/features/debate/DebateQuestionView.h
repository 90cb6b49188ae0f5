#pragma once
#include "game/features/debate/DebateQuestionRecord.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class CheckBox;
class DigitNumber;
class SkinBitmap;

// The question, and the two scholars with their answers. The player ticks one of them, once.
class DebateQuestionView : public Sprite {
public:
    DebateQuestionView();

    Callback<void(int answer)> answerCallBack; // 1: the left one, 2: the right one

    void setQuestion(const DebateQuestionRecord& question);
    void markAnswer(int answer); // ticks what the server knows as the player's answer, 1 or 2
    void lockChoice(bool locked);
    void setSelectedNums(int left, int right); // how many players have chosen each answer

private:
    struct Side {
        Ref<CheckBox> answer;
        Ref<BaseTextField> selectedNum;
    };
    Side addSide(int answer, const std::string& letter);
    void showNumber(int number);
    void onTick(const CheckBox& box);

    const Ref<SkinBitmap> ground_, before_, after_;
    const Ref<DigitNumber> number_;
    const Ref<BaseTextField> content_;
    Side left_, right_;
};
