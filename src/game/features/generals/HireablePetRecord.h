#pragma once
#include "game/data/PropertyPair.h"
#include "runtime/base/Ref.h"

#include <string>
#include <vector>

// What a general is when he is hired.
struct PetTemplateRecord {
    int tmplId = 0;
    std::string name;
    int level = 0;
    int strength = 0;
    int uniqueSkill = 0;
    int intellect = 0;
    int job = 0;
    std::string skillName;
    std::string skillDesc;
    std::string head; // the name of the general's picture

    static PetTemplateRecord read(ByteReader& body);
};

// A general whom the tavern offers.
struct HireablePetRecord : Object {
    int recommend = 0; // 1: the tavern recommends this general
    int needPrestige = 0;
    int needCoin = 0;
    int returnFlag = 0; // 1: the general was with the player before, and comes back for nothing
    PetTemplateRecord petTemplate;
    std::vector<PropertyPair> props; // HERO_COLOR, the grade of his quality

    static Ref<HireablePetRecord> read(ByteReader& body);
};
