/*
 * Shows the guard's figure on a badge and, while it is held, a tip with his name and the time
 * left. Both the tip and hasEnded() compare the end time with the server's clock; the scene asks
 * hasEnded() and takes the badge away.
 */
#include "game/features/convoy/ConvoyProwessBuffIcon.h"

#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/Html.h"
#include "game/features/scene/HeroAvatar.h"

ConvoyProwessBuffIcon::ConvoyProwessBuffIcon() : figure_(make<HeroAvatar>()) {
    const Ref<SkinBitmap> ground = make<SkinBitmap>("convoy_military");
    add(ground);
    figure_->setPosition(ground->width() / 2, ground->height() / 2);
    add(figure_);
    // Presses then reach the icon itself, which owns the tip, and not the figure.
    setChildrenTakePointer(false);
}

void ConvoyProwessBuffIcon::setData(const ConvoyHelpAskRecord& guard) {
    data_ = guard;
    figure_->load(guard.avatarRes);
}

bool ConvoyProwessBuffIcon::hasEnded() const {
    // The last second still counts: with an end at 100, the watch is over at 101.
    return ServerClock::getServerNowSec() > data_.expireTime;
}

void ConvoyProwessBuffIcon::showLongPressTip() {
    ColorStateFilters::setGlow(this);
    // Cut at zero, so a late tip shows no negative time. 125 seconds become 2 and 5.
    const int64_t left = std::max<int64_t>(0, data_.expireTime - ServerClock::getServerNowSec());
    ToolTip::show(
        ResourceStore::getHtmlLang("convoymilitary", {Html::plain(data_.playerRoleName), left / 60, left % 60}));
}

void ConvoyProwessBuffIcon::hideLongPressTip() {
    ColorStateFilters::setGlow(this, false);
    ToolTip::hide();
}
