#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/eudemon/EudemonDetailRecord.h"
#include "game/features/eudemon/EudemonRecord.h"

class EudemonTalentView;

// The talents of one eudemon.
class EudemonTalentPanel : public WindowView {
public:
    EudemonTalentPanel();
    ~EudemonTalentPanel() override;

    void setEudemon(const Ref<EudemonRecord>& eudemon); // whose talents have been asked for
    void showInfo(const EudemonDetailRecord& detail);   // opens it; nothing when it is about another one

private:
    void onShow() override;

    const Ref<EudemonTalentView> window_;
    Long64 eudemonId_;
};
