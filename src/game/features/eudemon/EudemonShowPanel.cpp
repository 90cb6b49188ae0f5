/*
 * Opens the window if it is still closed, then fills the view with the kinds; closing the window
 * empties the view again.
 */
#include "game/features/eudemon/EudemonShowPanel.h"

#include "game/features/eudemon/EudemonCatalogueView.h"

EudemonShowPanel::EudemonShowPanel() : window_(own<EudemonCatalogueView>()) {}

EudemonShowPanel::~EudemonShowPanel() = default;

void EudemonShowPanel::showList(const std::vector<Ref<EudemonTemplateRecord>>& kinds) {
    if (!isOpen())
        show();
    window_->showList(kinds);
}

void EudemonShowPanel::onClose() {
    window_->empty();
}
