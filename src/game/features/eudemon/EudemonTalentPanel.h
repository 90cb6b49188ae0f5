#pragma once
#include "game/features/eudemon/EudemonDetailRecord.h"
#include "game/frame/NotBuilt.h"

class EudemonTalentPanel : public UnbuiltView {
public:
    void updateInfo(const EudemonDetailRecord&) { notBuilt("EudemonTalentPanel::updateInfo"); }
};
