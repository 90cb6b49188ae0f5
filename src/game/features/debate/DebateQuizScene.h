#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/features/debate/DebatePlayerRecord.h"
#include "game/features/debate/DebateQuestionRecord.h"

#include <vector>

class BaseTextField;
class DebateAnswerResult;
class DebateAnswerStamp;
class DebatePlayerList;
class DebateQuestionView;
class DigitNumber;
class SkinBitmap;

// The debate. Two scholars stand at the sides, each above the players who have chosen that answer. Between them are the
// question, the time that is left or the right answer, and how well the player has done so far.
class DebateQuizScene : public SceneBackground {
public:
    DebateQuizScene();

    Callback<void(int answer)> answerCallBack;
    Callback<void()> exitCallBack;

    void setQuestion(const DebateQuestionRecord& question);
    void setCountdown(int seconds);
    void addPlayers(const std::vector<Ref<DebatePlayerRecord>>& left,
                    const std::vector<Ref<DebatePlayerRecord>>& right);
    void showOwnAnswer(int answer);
    void revealAnswer(const std::string& answer);
    void playStamp(bool right);
    void setScore(int correct, int wrong);
    void setTalent(int points);

    void show() override;
    void clear() override;

private:
    void addSide(const std::string& scholar, const Ref<DebatePlayerList>& players, bool isRight);
    void reset(); // no answer, no players: a question is about to come
    void showAnswer(bool isKnown);

    const Ref<DebateQuestionView> question_;
    const Ref<DebatePlayerList> leftPlayers_, rightPlayers_;
    const Ref<SkinBitmap> timeCaption_, answerCaption_;
    const Ref<DigitNumber> time_;
    const Ref<DebateAnswerResult> result_;
    Ref<BaseTextField> answer_, talent_;
    const Ref<DebateAnswerStamp> stamp_;
};
