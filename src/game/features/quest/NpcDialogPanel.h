#pragma once
#include "game/features/scene/NpcFunctionRecord.h"
#include "game/features/scene/SceneNpcRecord.h"
#include "game/frame/NotBuilt.h"

#include <vector>

class NpcDialogPanel : public UnbuiltView {
public:
    void showDialog(const SceneNpcRecord&, const std::string& /*text*/, const std::vector<NpcFunctionRecord>&) {
        notBuilt("NpcDialogPanel::showDialog");
    }
};
