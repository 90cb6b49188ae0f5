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
    void updateInfo(const EudemonDetailRecord& detail);

private:
    void onShow() override;

    const Ref<EudemonTalentView> window_;
};
