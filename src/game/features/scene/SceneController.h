#pragma once
#include "game/data/FindPathTargetRecord.h"
#include "game/features/scene/SceneInfoData.h"
#include "game/frame/NotBuilt.h"

// What the server has told of the world's places, and the way through them: the hero walks by himself to an NPC, a
// stage of a mission or a function.
class SceneController : public UnbuiltController {
public:
    SceneInfoData *getSceneInfo(int) const { // nothing until the player has been there
        notBuilt("SceneController::getSceneInfo");
        return nullptr;
    }
    void openWorldMap() { notBuilt("SceneController::openWorldMap"); }

    void findway(const FindPathTargetRecord &) { notBuilt("SceneController::findway"); }
    bool findingWay() const { return findingWay_; }
    void setFindingWay(bool finding) { findingWay_ = finding; } // false: the player goes his own way

    // From the missions: a list of them has arrived, a list of stages has arrived, a stage's state has changed.
    void continueFindWay() { notBuilt("SceneController::continueFindWay"); }
    void finishFindWay() { notBuilt("SceneController::finishFindWay"); }
    bool pointFindStage() { // whether the stage that is looked for is marked on the stage map
        notBuilt("SceneController::pointFindStage");
        return false;
    }

private:
    bool findingWay_ = false;
};
