#pragma once
#include "game/frame/IPanelUi.h"

#include <vector>

struct SceneNpcRecord;

// The window of the NPC chooser.
class INpcGroupUi : public IPanelUi {
public:
    virtual void showInfo(const std::vector<SceneNpcRecord>& npcs) = 0;
    virtual void tapQuestNpc(int acceptNpcId, int submitNpcId) = 0; // who has a quest to give, or its reward
};
