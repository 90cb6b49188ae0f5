#pragma once
#include "core/data/Long64.h"

#include <algorithm>
#include <span>
#include <string>
#include <vector>

// Another player, whom the stand-in server plays itself. All who live in its world stand in one list, so each has the
// same level, guild and face wherever one meets him.
struct DemoNeighbour {
    std::string name;
    int figure; // by which his pictures are called
    int level;
    std::vector<std::string> answers; // what he says when he is spoken to, in turn
    int sex = figure % 2;             // 1 for men
    std::string guild{};              // nothing while he has none
    int number = 0;                   // his place in the list, from 1 on

    Long64 roleId() const { return {7, uint32_t(number)}; }
    int rank() const; // in the arena, where the player begins below those who live nearby
    bool isOnline() const;

    static std::vector<DemoNeighbour>& all();        // a walk may give them other names
    static std::span<const DemoNeighbour> nearby();  // the first ones, whom the player meets wherever he goes
    static std::span<const DemoNeighbour> novices(); // the last, whom beginners meet in the arena; the strongest first
    static const DemoNeighbour* find(const Long64& roleId); // nothing when it is somebody else's
    static const DemoNeighbour& read(ByteReader& request);  // whom the client names next; nobody else will do
};

// One of their guilds.
struct DemoGuild {
    int rank;
    std::string name;

    Long64 id() const { return {9, uint32_t(rank)}; }
    int level() const { return std::max(1, 10 - rank / 2); }
    static int placesAt(int level) { return 10 + 3 * level; }
    int experience() const { return level() * (2'600 + rank * 331 % 1'200); }
    std::string notice() const;                       // for everybody
    std::vector<const DemoNeighbour*> people() const; // who leads it first
    std::string leader() const { return people().front()->name; }

    static const std::vector<DemoGuild>& all(); // by rank
    static const DemoGuild* find(const Long64& id);
};
