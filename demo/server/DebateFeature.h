#pragma once
#include "demo/server/DemoFeature.h"
#include "runtime/time/Timer.h"

// Two scholars answer ten questions, and everybody sides with one of them. The neighbours mostly know who is right.
class DebateFeature : public DemoFeature {
public:
    explicit DebateFeature(DemoPlayer& owner);

    void join(); // the debate begins soon after the player has come

private:
    void CG_DEBATE_ANSWER(ByteReader& body);
    void CG_QUIT_DEBATE_ACTIVITY(ByteReader& body);
    void CG_GIFT_RANK(ByteReader& body);

    void then(double seconds, void (DebateFeature::*step)());
    void ask();
    void tellVotes();
    void tellAnswer();
    void goOn();

    int number_ = 0; // the number of the question, from 1; 0 before the first one
    int chosen_ = 0;
    int right_ = 0;
    int wrong_ = 0;
    void (DebateFeature::*next_)() = nullptr;
    Timer wait_{0, 1, {this, [this] { (this->*next_)(); }}};
};
