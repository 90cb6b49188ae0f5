#pragma once
#include "demo/server/DemoFeature.h"
#include "runtime/time/Timer.h"

// The Great Beast, whom all players attack together. It wakes a few seconds after the player has come, and falls when
// it has no life left: "beast-weak" leaves it so little that the player's next battle ends it. "beast-gone" is the end
// of its time.
class BossFeature : public DemoFeature {
public:
    explicit BossFeature(DemoPlayer& owner);

    static constexpr const char* NAME = "Qilin of the Deep";

    void visit();

private:
    struct Hunter {
        Long64 roleId;
        std::string name;
        int damage;
        int hearten;
    };

    void CG_ATTACK_BOSS(ByteReader&);
    void CG_QUIT_BOSS_ACT(ByteReader&);
    void CG_BOSS_HEARTEN(ByteReader& body);
    void CG_BOSS_REVIVE(ByteReader&);

    void begin();
    void sendScene();
    void sendBoss();
    void sendRanking();
    void sendRebirth();
    void strike(); // the other players do
    void weaken();
    void end();
    Hunter& own() { return hunters_.front(); }
    int& spirit() { return player.number("today's spirit"); } // of his men, also after the next login
    ByteWriter ranking() const;

    std::vector<Hunter> hunters_; // the player is the first
    int life_ = 0;                // of the beast; 0 when there is none
    int wakes_ = 0, leaves_ = 0;
    int rebirths_ = 3;
    int speeches_ = 0; // every second one moves nobody
    size_t turn_ = 0;
    Timer strikes_{3'000, 0, {this, &BossFeature::strike}};
};
