#pragma once
#include "core/mvc/IView.h"
#include "core/mvc/Subscriptions.h"
#include "game/features/debate/DebatePlayerRecord.h"
#include "game/features/debate/DebateQuestionRecord.h"

#include <optional>
#include <vector>

class DebateQuizScene;

// Leads the player through a debate: question, answer, who was right, and the next one, until the last.
class DebateMapView : public IView {
public:
    DebateMapView();
    ~DebateMapView() override;

    void showQuestion(const DebateQuestionRecord& question); // the first one opens it
    void showPlayers(const std::vector<Ref<DebatePlayerRecord>>& left,
                     const std::vector<Ref<DebatePlayerRecord>>& right); // in addition to those that are known
    void showOwnAnswer(int answer);                                      // 1 the left one, 2 the right one
    void showCorrectAnswer(int answer);
    void showScore(int correct, int wrong);
    void debateEnd();

    void show() override;
    void close() override;
    void clear() override;

private:
    void answer(int chosen);
    void showTalent();
    void startCountdown(int seconds);
    void stopCountdown();
    void countDown(int clock);
    void announceEnd();

    struct State {
        std::optional<DebateQuestionRecord> question;
        bool isAnswerKnown = false;
        int chosen = 0; // the answer that the player has ticked
        int correct = 0;
        int wrong = 0;
        int secondsLeft = 0; // to answer, or then to look at the right answer
        int lastStep = 0;    // of this countdown, by the clock of the frames
        bool isOver = false; // the player is told when the countdown has ended
        bool isEndTold = false;
    };

    const Ref<DebateQuizScene> scene_;
    Subscriptions heard_; // until the scene is gone
    State state_;
};
