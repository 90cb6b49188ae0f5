#pragma once
#include "core/data/Long64.h"

#include <string>
#include <vector>

// A player whom the stand-in server plays itself.
struct DemoNeighbour {
    int number;
    std::string name;
    int figure; // by which his pictures are called; men have odd numbers
    int level;
    std::vector<std::string> answers; // what he says when he is spoken to, in turn

    Long64 roleId() const { return {7, uint32_t(number)}; }
    int sex() const { return figure % 2; }

    static std::vector<DemoNeighbour>& all();               // a walk may give them other names
    static const std::vector<DemoNeighbour>& novices();     // whom beginners meet in the arena, the strongest first
    static const DemoNeighbour* find(const Long64& roleId); // nothing when it is somebody else's
    static const DemoNeighbour& read(ByteReader& request);  // whom the client names next; nobody else will do
};
