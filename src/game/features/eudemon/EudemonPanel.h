#pragma once
#include "game/features/eudemon/EudemonHuntRecord.h"
#include "game/features/eudemon/EudemonTemplateRecord.h"
#include "game/frame/NotBuilt.h"

#include <vector>

class EudemonPanel : public UnbuiltView {
public:
    // Opens it too.
    void setHuntInfo(const EudemonHuntRecord&) { notBuilt("EudemonPanel::setHuntInfo"); }
    void setHuntLocks(const std::vector<int>& /*cells*/) { notBuilt("EudemonPanel::setHuntLocks"); }
    void showExchanged(const Ref<EudemonTemplateRecord>&) { notBuilt("EudemonPanel::showExchanged"); }
    void refreshQuickHunt() { notBuilt("EudemonPanel::refreshQuickHunt"); }
};
