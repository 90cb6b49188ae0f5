#pragma once
#include "game/data/PropertyPair.h"
#include "runtime/base/Ref.h"

// A hero whom the player meets in the tavern: on a drawn card, or in a collection.
struct TavernCollectionHeroRecord : Object {
    static constexpr int JUNK = 1;   // goes home again, and leaves some coins
    static constexpr int FOOD = 2;   // teaches a general: raises one of his three values
    static constexpr int WELL = 3;   // tells stories at the well
    static constexpr int UNIQUE = 4; // a general who can be hired

    std::string name;
    int kind = 0; // JUNK, FOOD, WELL or UNIQUE
    std::string icon;
    int color = 0; // the grade of the hero's quality
    std::vector<PropertyPair> props;

    std::string getExtAttrInfo(int key) const { return PropertyPair::getProByKey(props, key); }
    int templateId() const;
    std::string nameText(int size) const; // rich text, in the colour of the hero's quality

    void readHero(ByteReader& body);
    static Ref<TavernCollectionHeroRecord> read(ByteReader& body);
};
