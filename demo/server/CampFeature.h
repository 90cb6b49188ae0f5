#pragma once
#include "demo/server/DemoFeature.h"
#include "runtime/time/Timer.h"

// The battle of the camps. Neighbours fight all the time. A player who waits for an opponent finds one after a few
// seconds; after the fight he has to ask for the next one. ActivityFeature says when it begins, and "camps-over" ends
// it.
class CampFeature : public DemoFeature {
public:
    explicit CampFeature(DemoPlayer& owner);

    void open();
    void visit();

private:
    struct Member {
        Long64 roleId;
        std::string name;
        int level;
        int side;
        int streak = 0;
    };

    void CG_ENTER_CAMP(ByteReader& body);
    void CG_STOP_CAMP(ByteReader&);
    void CG_EXIT_CAMP(ByteReader&);
    void CG_HEARTEN_CAMP(ByteReader& body);

    Member& own() { return members_.front(); }
    void others();   // two neighbours fight
    void opponent(); // one is found for the player
    void onFought(size_t other, bool won);
    void tellFight(Member& winner, Member& loser);
    void sendScore();
    void stop();
    void end();

    std::vector<Member> members_; // the player is the first
    int end_ = 0;
    int hearten_ = 0;
    int speeches_ = 0;
    int prestige_ = 0, coins_ = 0, won_ = 0, lost_ = 0, best_ = 0;
    size_t turn_ = 0;
    Timer fights_{4'000, 0, {this, &CampFeature::others}};
    Timer search_{3'000, 1, {this, &CampFeature::opponent}};
};
