#pragma once
#include "core/data/Long64.h"

#include <string>
#include <vector>

// Somebody in a guild of the stand-in server.
struct DemoMember {
    Long64 roleId;
    std::string name;
    int sex = 1;
    int level = 1;
    int privilege = 0; // GuildConstants::PRIV_MEMBER ...
    int rank = 0;      // in the arena
    bool isOnline = false;
    int given = 0; // experience that he has brought the guild
    int givenToday = 0;
    int awayFor = 0; // seconds since he was in the game
};

// One of the guilds that the stand-in server plays itself.
struct DemoGuild {
    int rank;
    std::string name;
    std::string leader;
    int level;
    int members;
    int mostMembers;
    int experience;
    std::string notice; // for everybody

    Long64 id() const { return {9, uint32_t(rank)}; }
    int nextLevel() const { return 4'000 * level; } // experience that it takes
    std::vector<DemoMember> people() const;         // its leader first

    static const std::vector<DemoGuild>& all(); // by rank
    static const DemoGuild* find(const Long64& id);
    static DemoMember applicant(int number); // somebody who has no guild yet
};
