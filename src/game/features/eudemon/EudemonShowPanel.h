#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/eudemon/EudemonTemplateRecord.h"

#include <vector>

class EudemonCatalogueView;

// The catalogue of all kinds of eudemons.
class EudemonShowPanel : public WindowView {
public:
    EudemonShowPanel();
    ~EudemonShowPanel() override;

    void showList(const std::vector<Ref<EudemonTemplateRecord>>& kinds); // opens the window, too

private:
    void onClose() override;

    const Ref<EudemonCatalogueView> window_;
};
