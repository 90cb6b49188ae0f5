#pragma once

// Kinds of items, as their templates name them.
struct ItemTypes {
    static constexpr int CONSUME = 1; // to be used
    static constexpr int GIFTBOX = 2;
    static constexpr int DANYAO = 3; // pills
    static constexpr int TUZHI = 4;  // blueprints
    static constexpr int MATERIAL = 5;
    static constexpr int QUEST = 6;
    static constexpr int EQUIP = 7;
    static constexpr int MINGGE = 8;        // fates
    static constexpr int FENGLING = 9;      // draugs
    static constexpr int SKILL_WEAPON = 10; // skill stones
    static constexpr int SHENBING = 11;     // divine weapons
    static constexpr int SHENBING_PIECE = 12;
    static constexpr int GEMSTONE = 13;
    static constexpr int FUMOSHI = 14; // to enchant fashion
    static constexpr int TALENT_ITEM = 16;

    // For cells and tips.
    static constexpr int CHAT = 0; // the bag of an item that a chat line shows
    static constexpr int OPEN = 1;
    static constexpr int CLOSE = 0;
};
