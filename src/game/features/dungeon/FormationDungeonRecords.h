#pragma once
#include "game/data/PropertyPair.h"
#include "runtime/base/Ref.h"

#include <string>
#include <vector>

// Somebody who guards a point of the dungeon of formations.
struct FormationDungeonEntryRecord {
    static constexpr int KEEPER_NORMAL = 1, KEEPER_LEADER = 2; // the leader stands in the middle of the others

    int keeperId = 0; // no other keeper of the dungeon has it
    std::string keeperName;
    int keeperKind = KEEPER_NORMAL;

    static FormationDungeonEntryRecord read(ByteReader& body);
};

// One point of a formation.
struct FormationDungeonGroupRecord {
    static constexpr int POINT_HIDDEN = 2; // it comes from a template: it is neither shown nor swept

    int pointId = 0; // no other point of the dungeon has it
    std::string pointName;
    int cellIndex = 1; // its place on a grid of three columns, counted from 1
    std::vector<FormationDungeonEntryRecord> keepers;
    int pointKind = 0;

    static FormationDungeonGroupRecord read(ByteReader& body);
};

// One formation of the dungeon. They are numbered from 1 in the order of their list.
struct FormationDungeonInfoRecord : Object {
    int formationId = 0;
    std::string formationName; // a key, or the name itself
    std::string areaText;      // may hold markup
    int openCondition = 0;     // the hero's level from which on it is open
    std::vector<FormationDungeonGroupRecord> pointList;

    static Ref<FormationDungeonInfoRecord> read(ByteReader& body);
};

using FormationDungeonList = std::vector<Ref<FormationDungeonInfoRecord>>;

// How a formation, a point or a keeper stands. Only the server changes that.
struct FormationDungeonStateRecord {
    int id = 0;
    int state = 0;

    static FormationDungeonStateRecord read(ByteReader& body);
};

// What the server says about the dungeon at one time. Whatever is not in it stays as it was.
struct FormationDungeonStates {
    std::vector<FormationDungeonStateRecord> formations, points, keepers;

    static FormationDungeonStates read(ByteReader& body);
};
