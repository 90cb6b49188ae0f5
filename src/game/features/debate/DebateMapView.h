#pragma once
#include "core/mvc/IView.h"
#include "game/features/debate/DebatePlayerRecord.h"
#include "game/features/debate/DebateQuestionRecord.h"

#include <optional>
#include <vector>

class DebateQuizScene;

// Leads the player through a debate, question by question: the time to answer, the right answer, the next question.
// Its messages: activity/ActivityMessages
class DebateMapView : public IView {
public:
    DebateMapView();
    ~DebateMapView() override;

    void expectDebate();                                     // another debate is about to begin
    void showQuestion(const DebateQuestionRecord& question); // opens the scene, unless the player is there
    void showPlayers(const std::vector<Ref<DebatePlayerRecord>>& left,
                     const std::vector<Ref<DebatePlayerRecord>>& right); // adds players to those that are shown
    void showOwnAnswer(int answer);                                      // 1: the left one, 2: the right one
    void showCorrectAnswer(int answer);
    void showScore(int correct, int wrong);
    void debateEnd();

    void show() override;
    void close() override;

private:
    void answer(int chosen);
    void showTalent();
    void stopCountdown();
    void countDown(int clock);
    void announceEnd();

    struct State {
        std::optional<DebateQuestionRecord> question;
        bool isAnswerKnown = false;
        int chosen = 0; // the answer that the player has ticked
        int correct = 0;
        int wrong = 0;
        int secondsLeft = 0; // for the player's answer, and then for looking at the right one
        int lastStep = 0;    // when `secondsLeft` was last counted down, by the clock of the frames
        bool isOver = false; // the server has ended the debate
    };

    const Ref<DebateQuizScene> scene_;
    State state_;
    bool isEndTold_ = false; // the player knows that the last debate has ended
};
