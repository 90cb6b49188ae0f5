#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/features/debate/DebatePlayerRecord.h"
#include "game/features/debate/DebateQuestionRecord.h"

#include <vector>

class BaseTextField;
class DebateAnswerStamp;
class DebatePlayerList;
class DebateQuestionView;
class DigitNumber;
class SkinBitmap;

// The debate. Two scholars stand at the sides, below them whoever is of their opinion; between them are the question,
// the time that is left for it or then the right answer, and how well the player has done so far.
class DebateQuizScene : public SceneBackground {
public:
    DebateQuizScene();

    Callback<void(int answer)> answerCallBack;
    Callback<void()> exitCallBack;
    Callback<void()> goneCallBack; // out of the row of scenes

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
    void clear() override; // out of the row of scenes

private:
    void addSide(const std::string& scholar, const Ref<DebatePlayerList>& players, bool isRight);
    void addResult();
    Ref<BaseTextField> addText(Sprite& parent, const std::string& styleName);
    void reset(); // between two questions
    void showAnswer(bool isKnown);

    const Ref<DebateQuestionView> question_;
    const Ref<DebatePlayerList> leftPlayers_, rightPlayers_;
    const Ref<SkinBitmap> timeCaption_, answerCaption_;
    const Ref<DigitNumber> time_;
    Ref<BaseTextField> answer_, score_, remaining_, talent_;
    const Ref<DebateAnswerStamp> stamp_;
};
