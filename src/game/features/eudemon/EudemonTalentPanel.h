#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/eudemon/EudemonDetailRecord.h"
#include "game/features/eudemon/EudemonRecord.h"
#include "game/widgets/PriceQuestion.h"

class EudemonTalentView;

// The talents of one eudemon, which learns from books.
class EudemonTalentPanel : public WindowView {
public:
    EudemonTalentPanel();
    ~EudemonTalentPanel() override;

    // The server is asked for the talents of this eudemon. The answer opens the window.
    void setEudemon(const Ref<EudemonRecord>& eudemon);
    void showInfo(const EudemonDetailRecord& detail);

private:
    void onShow() override;
    Offer lesson(int mode) const;

    const Ref<EudemonTalentView> window_;
    Long64 eudemonId_;
};
