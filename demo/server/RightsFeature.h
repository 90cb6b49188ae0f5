#pragma once
#include "demo/server/DemoFeature.h"

// The features of the game open one by one, each at its level, and a few of them earlier to those who have earned them.
// Players begin with enough for all, unless the server wants beginners (DemoServer::firstLevel).
class RightsFeature : public DemoFeature {
public:
    explicit RightsFeature(DemoPlayer& owner) : DemoFeature(owner) { event("rise", &RightsFeature::rise); }

    void rise();                // by a level
    void learn(int experience); // which is good for a level now and then
    static int neededAt(int level) { return 100 * level; }
    void earn(int right);
    bool isOpen(int right) const;
    static int levelOf(int right); // at which it opens by itself
    void enter() override;

private:
    int& isEarned(int right) const;
};
