#pragma once
#include "demo/walk/Walker.h"

// Beside every walk, somebody with a slow line plays too. Before each tap that asks the server for something, he tries
// in a copy of this process what happens when the answer comes five seconds late. When he has gone elsewhere meanwhile,
// to another window or scene, to a line that he types, or to wait for something else, the answer changes nothing of
// that. When he has waited, it brings what it would have brought at once.
//
// He also buys other things around each tap. Whatever the tap pays for has to say in its Offer whether that costs
// money: if it is wrong, the price of one purchase counts for another one, which then has to wait, or can be paid for
// twice.
//
// So a window is tested as soon as a walk opens it. Copies share what has been tried already.
class LateAnswers : public Object {
public:
    explicit LateAnswers(Walker& player);

    std::vector<std::string> faults;

private:
    struct Tap {
        Point place;
        std::string before, requests;
    };

    void onTap(Point place);
    void tryOut(const Tap& tap, const std::vector<std::string>& places);
    std::string elsewhere(const Tap& tap, const std::string& where, bool isAnswered);
    std::string waiting(const Tap& tap, double seconds, bool isSlow);
    std::string asked() const;
    bool takesMoney() const;
    bool hasSaid(int message) const;
    void slowDown() const;
    bool closeAll();
    void goOn(const std::string& where, const std::string& before);

    Walker& player_;
    bool isTrying_ = false;
};
