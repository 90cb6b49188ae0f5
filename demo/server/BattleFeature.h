#pragma once
#include "demo/server/DemoFeature.h"
#include "game/features/battle/BattleConstants.h"

#include <map>
#include <optional>
#include <random>
#include <string>
#include <vector>

struct DemoGeneral;

// Somebody who fights in the stand-in server's battles.
struct DemoFighter {
    std::string name{};
    std::string picture{}; // his figure and his head
    std::string skill{}, skillEffect{};
    int quality = 0;
    int level = 1;
    int life = 1'000;
    int power = 250; // what a blow of his takes
    bool shoots = false;
    bool heals = false;
    std::optional<int> position{}; // as in FormationFeature; else by his turn
    bool leads = false;            // else the first one does
};

// A battle as another feature wants it fought, and what it brings to a player who wins.
struct DemoBattle {
    int kind = BattleConstants::STAGE_PVE;
    std::vector<DemoFighter> enemies{}; // their leader first; a tenth waits for somebody to fall
    std::string map = "50001";          // of a stage, as its title; other kinds have their own
    std::string title{};
    bool canFightAgain = true;
    int exp = 0, insight = 0, coins = 0, prestige = 0;
    int stars = 3;                     // of a victory
    std::map<int, int> items{};        // kinds, and how many of them
    int landlordsText = 1;             // "landlordsBattleBonus_" of a victory; a defeat has the next one
    std::string pupil{};               // the general whom a victory cultivates
    int cultivation = 0;               // and the level that he reaches by it
    bool isAlwaysPaid = false;         // a defeat brings coins and prestige, too
    int spirit = 0;                    // percent by which the player's men strike harder
    std::optional<bool> isWon{};       // else the dice decide
    Callback<void(bool won)> ended{};  // the player has seen it and left
    std::vector<DemoFighter> others{}; // who fights it in the player's place; then he only watches
};

// Battles. Dice decide them, and the report is written from that. Other features have theirs fought here:
//
//   DemoBattle battle{.enemies = BattleFeature::rebels(5, 20), .exp = 300};
//   battle.ended = {this, &MissionFeature::onFought};
//   player.feature<BattleFeature>().fight(battle);
class BattleFeature : public DemoFeature {
public:
    explicit BattleFeature(DemoPlayer& owner);

    void depart() override;                                        // what he has won is his, even if he hasn't seen it
    bool fight(const DemoBattle& battle);                          // who wins stands already: true for the player
    const std::string& lastId() const { return lastId_; }          // by which the client asks to see it again
    int lastDamage() const { return reports_.at(lastId_).damage; } // that the player's men did there
    // One that can only be watched. Gives back the id by which the client asks for it.
    const std::string& write(const DemoBattle& battle);

    static std::vector<DemoFighter> rebels(int count, int level);
    std::vector<DemoFighter> team(size_t enemies) const; // the player's, as they stand in the formation in use
    std::vector<DemoFighter> army() const;               // ten, for great battles
    // Another player and his generals, at most six together.
    std::vector<DemoFighter> company(const std::string& leader, int figure, int level, int count) const;

    // ---- What happens by itself

    void win(int kind); // five against five, of BattleConstants::STAGE_PVE and so on
    void lose(int kind);
    void duel();
    void fightAll(); // nine against nine, and two who wait
    void watch();    // the replay of a battle between two players

private:
    struct Report {
        std::string text;
        bool isWon = false;
        int damage = 0;
        DemoBattle battle{};
        bool isRunning = false; // the player fights it, and has not seen its end yet
    };
    void CG_PLAY_BATTLE_REPORT(ByteReader& body);
    void CG_BATTLE_PLAY_FINISH(ByteReader& body);

    DemoFighter fighter(const DemoGeneral& general) const;
    DemoBattle battleOf(int kind) const;
    void play(const std::string& id); // to somebody who only watches
    void finish(Report& report);
    void reward(const DemoBattle& battle);

    std::map<std::string, Report> reports_; // by their ids
    std::string lastId_;
    std::mt19937 dice_{7};
};
