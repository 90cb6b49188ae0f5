#pragma once
#include "game/features/mission/MissionStageStates.h"
#include "runtime/base/Bytes.h"
#include "runtime/base/Callback.h"
#include "runtime/base/Ref.h"

struct ItemTemplateRecord;

// One battle of a mission.
struct StageRecord : Object {
    static constexpr const char* BOSS = "10003"; // the icon of a stage that ends with a boss

    int id = 0;
    std::string name;
    int costPhy = 0; // stamina, for each battle
    int state = 0;   // MissionStageStates
    int stars = 0;   // 0 to 3
    std::string icon;
    std::vector<int> bonusItemIds; // kinds of equipment that can be won besides

    static Ref<StageRecord> read(ByteReader& body);

    bool isEnterable() const { return MissionStageStates::isEnterable(state); }
    bool isBoss() const { return icon == BOSS; }

    // ---- The bonus items: what is known of each kind comes from the server

    bool knowsBonus() const; // whether the kinds of all bonus items are known
    // Asks the server for the kinds that are missing, and calls back for each one that comes.
    void askForBonus(const Callback<void(const Ref<ItemTemplateRecord>&)>& later) const;
    std::vector<std::string> bonusNames(int size) const; // of those that are known, each once, as rich text
};
