#pragma once
#include "runtime/base/Bytes.h"

#include <map>
#include <string>
#include <vector>

// A kind of item of the stand-in server: what its template says, and what each of them gives.
struct DemoItemKind {
    using Props = std::map<int, std::string>; // by the keys of GamePropertyKeys

    int id;
    int type; // ItemTypes
    std::string name;
    std::string icon; // one of demo/resources/items; its quality follows
    int quality;
    std::string desc;
    int price; // of one
    Props special{};
    Props base{};                   // of each item
    std::map<int, int> materials{}; // kinds, and how many of them
    Props effects{};                // with each level

    // Equipment, one kind for each slot and quality: 1000, 10 for each slot, and the quality.
    static int equipment(int slot, int quality) { return 1000 + slot * 10 + quality; }
    // Gems, one kind for each of three cuts and quality 0 to 4.
    static constexpr int GEM_CUTS = 3;
    static int gem(int cut, int quality) { return 2019 + cut * 100 + quality; }

    // What a general gains when each piece that he wears has a gem of the sky and one of the land, and none of them is
    // worse than this quality.
    struct GemSet {
        std::string name;
        Props given;
    };
    static const std::vector<GemSet> GEM_SETS; // by the quality

    // Skill stones, by the job whose weapons take them (0: all). Four of a quality make one of the next.
    static constexpr int BEST_STONE = 5;
    static int skillStone(int job, int quality) { return 4100 + job * 10 + quality; }

    // A draug, by its place in a weapon (1 to 6) and its type (DraugColorTypes).
    static int draug(int position, int type) { return 3000 + position * 10 + type; }

    // Divine weapons by the slot in which generals wear them, and the pieces of each.
    static int divineWeapon(int slot, int quality) { return 4200 + slot * 10 + quality; }
    static int pieceOf(int weapon) { return weapon + 100; }

    static const std::map<int, DemoItemKind>& all();
    void writeTemplate(ByteWriter& body) const;
    static void writeProps(ByteWriter& body, const Props& props);
};
