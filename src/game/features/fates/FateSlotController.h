#pragma once
#include "core/config/SceneTypeIds.h"
#include "core/mvc/IController.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/fates/FateRecords.h"
#include "game/features/scene/BuildingFunctionHandler.h"

// Fates are items that make a general stronger who carries them. The ItemBagController keeps them; this controller
// knows how they grow, and which of them star debris can be exchanged for.
class FateSlotController : public IController, public BuildingFunctionHandler {
public:
    // ---- How fates grow, by their colour. Until the server has told, all of them stay at level 1.

    int getLevelByExp(int color, int exp) const;
    int getMaxLevel(int color) const;
    int getSwallowExp(int color) const; // what a fate is worth to the one that swallows it

    // ---- The exchange of star debris. Its list is fetched once, and is the same for all players.

    std::vector<Ref<ItemTemplateRecord>> debrisTemplates; // the fates, in the order of the window
    void openDebrisExchange();
    void exchangeDebris(int templateId);

    // ---- For the message handlers

    void setExpInfos(const std::vector<FateExpGroupRecord>& groups) { expInfos_ = groups; }
    void showDebrisTemplates(const std::vector<Ref<ItemTemplateRecord>>& templates);
    void setHunters(const std::vector<FateHunterRecord>& hunters, int callPrice, int mostCalls);
    void setHunterState(int mask);
    void showHuntedFates(const std::vector<FateRecord>& fates);

    int functionId() const override { return SceneTypeIds::FUNC_HUNT_FATE; }
    bool openFunction(int) override; // opens the hunt

    void clear() override { expInfos_.clear(); }

private:
    const FateExpGroupRecord* groupOf(int color) const;

    std::vector<FateExpGroupRecord> expInfos_;
};
