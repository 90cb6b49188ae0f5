#pragma once
#include "game/features/eudemon/EudemonTemplateRecord.h"
#include "game/frame/NotBuilt.h"

#include <vector>

class EudemonShowPanel : public UnbuiltView {
public:
    void showList(const std::vector<Ref<EudemonTemplateRecord>>&) { notBuilt("EudemonShowPanel::showList"); }
};
