#pragma once
#include "core/data/Long64.h"
#include "game/data/PropertyPair.h"
#include "runtime/base/Ref.h"

#include <string>
#include <vector>

// One open position of a formation.
struct ArrayMemberRecord {
    static constexpr int SUBPOS = 100; // where the substitute waits

    Long64 petUid; // who stands there; zero while nobody does
    int position = 0;

    static ArrayMemberRecord read(ByteReader& body);
};

// One formation of the player.
struct ArrayRecord : Object {
    int id = 0;
    int level = 0;
    std::string name;
    std::string desc;
    int inUse = 0; // 1 for the one in which he fights
    std::vector<ArrayMemberRecord> members;
    std::vector<PropertyPair> props;

    static Ref<ArrayRecord> read(ByteReader& body);
    void placeSubstitute(); // the server names him apart: puts him among the members
};
