#pragma once
#include "game/features/tavern/TavernCollectionHeroRecord.h"

// A hero who stays in the tavern until he has taught one of the player's generals, or is sent home: of kind FOOD or
// WELL.
struct TavernHeroRecord : TavernCollectionHeroRecord {
    int id = 0;

    static Ref<TavernHeroRecord> read(ByteReader& body) {
        const auto hero = make<TavernHeroRecord>();
        hero->id = body.readInt();
        hero->readHero(body);
        return hero;
    }
};
