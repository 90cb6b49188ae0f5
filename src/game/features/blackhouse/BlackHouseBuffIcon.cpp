/*
 * Shows the picture of a card and keeps its description, so that a long press can show it as a
 * tooltip without the record.
 */
#include "game/features/blackhouse/BlackHouseBuffIcon.h"

#include "core/config/ResourcePaths.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/LoadImage.h"
#include "game/features/blackhouse/BlackHouseRecords.h"

BlackHouseBuffIcon::BlackHouseBuffIcon(const BlackHouseCardRecord& card) : desc_(card.desc) {
    const auto image = make<LoadImage>();
    add(image);
    image->load(ResourcePaths::getBuffIcon(card.icon));
}

void BlackHouseBuffIcon::showLongPressTip() {
    ToolTip::show(desc_);
}

void BlackHouseBuffIcon::hideLongPressTip() {
    ToolTip::hide();
}
