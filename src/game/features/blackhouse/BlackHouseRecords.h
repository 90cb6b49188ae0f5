#pragma once
#include "game/data/PropertyPair.h"

#include <string>
#include <vector>

// What the server says of a run through the black house. Kinds, states and keys are those of BlackHouseConstants. A
// value is always what somebody has from then on, never how much he wins or loses.

// Something that a throw brings, such as a lantern, a fright or a charm.
struct BlackHouseCardRecord {
    int id = 0;
    std::string name;
    std::string icon;
    std::string desc;
    bool isBuff = false; // it stays with the player for the rest of the run

    static BlackHouseCardRecord read(ByteReader& body) {
        BlackHouseCardRecord record;
        record.id = body.readInt();
        record.name = body.readUTF();
        record.icon = body.readUTF();
        record.desc = body.readUTF();
        record.isBuff = body.readBoolean();
        return record;
    }
};

struct BlackHouseRoleRecord {
    int hp = 0;
    int diceNum = 0; // the black dice that the player has
    int omenNum = 0;
    int fullDiceState = 0;
    std::vector<BlackHouseCardRecord> buffs;

    static BlackHouseRoleRecord read(ByteReader& body) {
        BlackHouseRoleRecord record;
        record.hp = body.readInt();
        record.diceNum = body.readInt();
        record.omenNum = body.readInt();
        record.fullDiceState = body.readByte();
        record.buffs = body.readList(BlackHouseCardRecord::read);
        return record;
    }
};

struct BlackHouseBossRecord {
    int hp = 0;
    int diceNum = 0;
    std::string img;
    std::string name;

    static BlackHouseBossRecord read(ByteReader& body) {
        BlackHouseBossRecord record;
        record.hp = body.readInt();
        record.diceNum = body.readInt();
        record.img = body.readUTF();
        record.name = body.readUTF();
        return record;
    }
};

struct BlackHouseRoadRecord {
    std::vector<int> gridStates; // ROAD_CLOSE ...
    int runState = 0;
    int curGridIndex = 0; // the square where the player stands

    static BlackHouseRoadRecord read(ByteReader& body) {
        BlackHouseRoadRecord record;
        record.gridStates = body.readList(&ByteReader::readByte);
        record.runState = body.readInt();
        record.curGridIndex = body.readInt();
        return record;
    }
};

// A line on a card for something that it may bring. Its id is that of the BlackHouseCardRecord.
struct BlackHouseOutcomeLineRecord {
    int id = 0;
    std::string desc;

    static BlackHouseOutcomeLineRecord read(ByteReader& body) {
        const int id = body.readInt();
        return {id, body.readUTF()};
    }
};

struct BlackHouseEventRecord {
    int cardType = 0; // CARD_ITEM ...
    std::string cardName;
    std::string cardDesc; // rich text
    bool needDice = false;
    std::vector<BlackHouseOutcomeLineRecord> buffList;

    static BlackHouseEventRecord read(ByteReader& body) {
        BlackHouseEventRecord record;
        record.cardType = body.readInt();
        record.cardName = body.readUTF();
        body.readUTF(); // a text that nobody shows
        record.cardDesc = body.readUTF();
        record.needDice = body.readByte() == 1;
        record.buffList = body.readList(BlackHouseOutcomeLineRecord::read);
        return record;
    }
};

// What the throw for a card has brought.
struct BlackHouseCardSlotRecord {
    int diceResult = 0;
    BlackHouseCardRecord cardInfo;
    std::vector<PropertyPair> properties;

    static BlackHouseCardSlotRecord read(ByteReader& body) {
        BlackHouseCardSlotRecord record;
        record.diceResult = body.readInt();
        record.cardInfo = BlackHouseCardRecord::read(body);
        record.properties = body.readList(PropertyPair::read);
        return record;
    }
};

// A ghost that the omens have called.
struct BlackHouseEncounterRecord {
    std::string ghostTitle;
    std::string ghostDesc;      // rich text
    std::string ghostCondition; // what it wants
    bool canDelay = false;

    static BlackHouseEncounterRecord read(ByteReader& body) {
        BlackHouseEncounterRecord record;
        record.ghostTitle = body.readUTF();
        body.readUTF(); // a text that nobody shows
        record.ghostDesc = body.readUTF();
        record.ghostCondition = body.readUTF();
        record.canDelay = body.readByte() == 1;
        return record;
    }
};

// A throw of the white die, and all that follows from it.
struct BlackHouseTurnRecord {
    int steps = 0;
    int target = 0; // the square where the player comes to stand
    int omenNum = 0;
    BlackHouseEventRecord card;
    std::vector<BlackHouseCardSlotRecord> slots; // only the first slot and the first encounter count
    std::vector<BlackHouseEncounterRecord> encounters;

    static BlackHouseTurnRecord read(ByteReader& body) {
        BlackHouseTurnRecord record;
        record.steps = body.readInt();
        record.target = body.readInt();
        record.omenNum = body.readInt();
        record.card = BlackHouseEventRecord::read(body);
        record.slots = body.readList(BlackHouseCardSlotRecord::read);
        record.encounters = body.readList(BlackHouseEncounterRecord::read);
        return record;
    }
};

struct BlackHouseBattleRoundRecord {
    int diceResult = 0;                   // points of the player's dice
    int bossResult = 0;                   // points of the ghost's dice
    std::vector<PropertyPair> properties; // new values of both

    static BlackHouseBattleRoundRecord read(ByteReader& body) {
        BlackHouseBattleRoundRecord record;
        record.diceResult = body.readInt();
        record.bossResult = body.readInt();
        record.properties = body.readList(PropertyPair::read);
        return record;
    }
};

// An escape: the points of the player's throws have to add up to the target.
struct BlackHouseEscapeRecord {
    int target = 0;
    int total = 0; // the points so far
    int roundsLeft = 0;

    static BlackHouseEscapeRecord read(ByteReader& body) {
        BlackHouseEscapeRecord record;
        record.target = body.readInt();
        record.total = body.readInt();
        record.roundsLeft = body.readInt();
        return record;
    }
};

struct BlackHouseEscapeRollRecord {
    int diceResult = 0;
    int total = 0; // the points so far, with this throw
    int roundsLeft = 0;

    static BlackHouseEscapeRollRecord read(ByteReader& body) {
        BlackHouseEscapeRollRecord record;
        record.diceResult = body.readInt();
        record.total = body.readInt();
        record.roundsLeft = body.readInt();
        return record;
    }
};
