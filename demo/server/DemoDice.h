/*
 * Declares one battle between two lists of fighters. Apart from the constructor, only the two
 * result values and the three parts of the report are public, so a caller constructs it and reads
 * them; the blows themselves are private.
 */
#pragma once
#include "demo/server/BattleFeature.h"
#include "runtime/files/Json.h"

#include <nlohmann/json.hpp>

// One battle of the stand-in server, thrown with dice blow by blow, and its report.
class DemoDice {
public:
    DemoDice(const std::vector<DemoFighter>& left, const std::vector<DemoFighter>& right, int kind, uint32_t seed);

    bool leftWins = false;
    int damage = 0; // that the left side has done

    Json fighters, substitutes, rounds; // of the report

private:
    struct Unit {
        DemoFighter who;
        int slot = 0;
        int life = 0;
        int morale = 0;
        int buffs = 0; // BattleBuffFlags
        // The side follows from the slot and isn't stored, so the slot must be set before anybody
        // asks.
        bool isLeft() const { return BattleConstants::attacks(slot); }
    };

    void place(const std::vector<DemoFighter>& side, bool isLeft);
    void act(Unit& unit);
    void strike(Unit& unit, Unit& target, bool isCounter);
    void wound(Unit& unit, int loss);
    void heal(Unit& unit);
    Json hit(Unit& unit, Unit& target, double part);
    void replaceFallen();
    void addRound(const Json& attack, const Json& hits);

    Unit* targetOf(const Unit& unit);
    std::vector<Unit*> row(const Unit& first);
    // Succeeds when the remainder is below percent: 30 wins on 0 to 29, 0 never does and 100
    // always does. Each call takes one number from dice_, so an added or moved throw shifts all
    // later ones.
    bool throws(int percent) { return int(dice_() % 100) < percent; }
    bool stands(bool left) const;
    static Json action(int source, int target, int loss, int morale, const std::string& effect, int buffs, int status,
                       const std::string& begins = "0");

    std::vector<Unit> units_;
    std::vector<Unit> waiting_;
    std::mt19937 dice_;
    int round_ = 0;
    size_t nextBuff_ = 0;
};
