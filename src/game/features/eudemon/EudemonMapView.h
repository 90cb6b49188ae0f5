#pragma once
#include "game/features/eudemon/EudemonRecord.h"
#include "game/frame/NotBuilt.h"

#include <vector>

class EudemonMapView : public UnbuiltView {
public:
    void eudemonList(const Long64& /*battleId*/, const std::vector<Ref<EudemonRecord>>&) {
        notBuilt("EudemonMapView::eudemonList");
    }
    void setBattleEudemon(const Long64&) { notBuilt("EudemonMapView::setBattleEudemon"); }
    void removeEudemon(const Long64&) { notBuilt("EudemonMapView::removeEudemon"); }
    void updateEudemon(const Ref<EudemonRecord>&) { notBuilt("EudemonMapView::updateEudemon"); }
    void hideLevelUp() { notBuilt("EudemonMapView::hideLevelUp"); }
};
