/*
 * Stretches a band across the window and shows a title picture on it, which is loaded for each
 * battle and centred once it has arrived.
 */
#include "game/features/battle/BattleTopBanner.h"

#include "core/config/ResourcePaths.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/DisplayUtil.h"

BattleTopBanner::BattleTopBanner() : title_(make<LoadImage>()) {
    const auto band = make<SkinBitmap>("battle_banner");
    band->setWidth(StageLayers::WIN_WIDTH);
    add(band);
    add(title_);
}

void BattleTopBanner::setTitle(const std::string& picture) {
    // Done even for an empty name, so that the title of the last battle disappears. The same image
    // object is used again for the next load.
    title_->destroy();
    if (!picture.empty())
        title_->load(ResourcePaths::getSceneTextIcon(picture), {this, [this] { ScreenAlign::alginScreenTC(title_); }},
                     0, "", {title_.get(), &LoadImage::clear});
}
