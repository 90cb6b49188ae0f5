#pragma once
#include "core/config/SceneTypeIds.h"
#include "core/mvc/IController.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/fates/FateRecords.h"
#include "game/features/scene/BuildingFunctionHandler.h"

// Fates are items: the bag controller keeps them, and the server decides what becomes of them. This knows how they grow
// and which of them debris can be exchanged for.
class FateSlotController : public IController, public BuildingFunctionHandler {
public:
    // ---- How fates grow, by their colour. Until the server has told, each of them has the level 1 for ever.

    int getLevelByExp(int color, int exp) const;
    int getMaxLevel(int color) const;
    int getSwallowExp(int color) const;

    // ---- What debris is exchanged for. The list is fetched once, and is the same for all players.

    std::vector<Ref<ItemTemplateRecord>> debrisTemplates; // in the order of the window
    void openDebrisExchange();
    void exchangeDebris(int templateId);

    // ---- For the message handlers

    void setExpInfos(const std::vector<FateExpGroupRecord>& groups) { expInfos_ = groups; }
    void showDebrisTemplates(const std::vector<Ref<ItemTemplateRecord>>& templates);
    void setHunters(const std::vector<FateHunterRecord>& hunters, int callPrice, int mostCalls);
    void setHunterState(int mask);
    void showHuntedFates(const std::vector<FateRecord>& fates);

    int functionId() const override { return SceneTypeIds::FUNC_HUNT_FATE; }
    bool openFunction(int) override; // the hunt

    void clear() override { expInfos_.clear(); }

private:
    const FateExpGroupRecord* groupOf(int color) const;

    std::vector<FateExpGroupRecord> expInfos_;
};
