/*
 * Draws an activity as a framed picture with its name below, and greys the picture while the
 * guild's level is too low. The activity and the guild's level arrive through separate calls and
 * are both stored; each call ends in showLook, so they may come in either order. The tip of a long
 * press compares the same two values.
 */
#include "game/features/guildactivities/GuildActivityIcon.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"
#include "runtime/base/Numbers.h"

namespace {

constexpr double SIZE = 88;

} // namespace

GuildActivityIcon::GuildActivityIcon() : icon_(make<LoadImage>()), name_(make<BaseTextField>()) {
    // The order of adding is the order of drawing: background, picture, then the border over its
    // edges.
    add(make<SkinBitmap>("component_grid_bg88"));
    add(icon_);
    add(make<SkinBitmap>("component_grid_border88"));
    name_->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_SMALLL_BEST, QualityColors::WHITE));
    name_->setY(SIZE);
    add(name_);
}

void GuildActivityIcon::setData(const GuildFunctionRecord& activity) {
    activity_ = activity;
    // The size of the picture is known only once it has loaded, so it is centred in the callback:
    // one of 60 by 60 goes to (88 - 60) / 2 = 14 on both axes. An id of 0 removes the picture
    // instead.
    if (activity.id)
        icon_->load(ResourcePaths::getItemIcon(activity.icon),
                    {this, [this] { icon_->setPosition((SIZE - icon_->width()) / 2, (SIZE - icon_->height()) / 2); }});
    else
        icon_->destroy();
    name_->fitText(activity.name);
    centre(*name_, 0, SIZE);
    showLook();
}

void GuildActivityIcon::applyLevel(int guildLevel) {
    guildLevel_ = guildLevel;
    showLook();
}

void GuildActivityIcon::showLook() {
    // Reaching the level is enough: for an activity of level 5, a guild of level 4 sees grey and
    // one of level 5 sees colour.
    ColorStateFilters::setbwBitmap(icon_, guildLevel_ < activity_.level);
}

void GuildActivityIcon::showLongPressTip() {
    if (!activity_.id)
        return;
    // The needed level is passed with a colour, red while the guild is below it and white from
    // that level on.
    const uint32_t colour = guildLevel_ >= activity_.level ? QualityColors::WHITE : QualityColors::RED;
    ToolTip::show(
        ResourceStore::getHtmlLang("guild_active_desc", {activity_.name, activity_.rewardText, activity_.descText,
                                                         hexText(colour), activity_.level}),
        true);
}

void GuildActivityIcon::hideLongPressTip() {
    ToolTip::hide();
}
