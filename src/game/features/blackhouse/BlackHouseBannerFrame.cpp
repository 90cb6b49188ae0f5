/*
 * Draws the same banner twice across the full width, upright at the top and mirrored at the
 * bottom.
 */
#include "game/features/blackhouse/BlackHouseBannerFrame.h"

#include "core/ui/core/StageLayers.h"
#include "core/ui/img/SkinBitmap.h"

BlackHouseBannerFrame::BlackHouseBannerFrame() {
    for (const bool isBelow : {false, true}) {
        const auto banner = make<SkinBitmap>("battle_banner");
        banner->setWidth(StageLayers::WIN_WIDTH);
        if (isBelow) {
            // The negative scale flips the picture upwards from its origin, so it is set on the
            // lower edge.
            banner->setScaleY(-1);
            banner->setY(StageLayers::WIN_HEIGHT);
        }
        add(banner);
    }
}
