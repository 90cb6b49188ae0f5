/*
 * Draws the HUD button of the time reward from a picture, a caption and a glow. The controller
 * sets caption and glow, and a tap is sent out as a notification, so the button knows no window.
 */
#include "game/features/timereward/TimeAwardTopButton.h"

#include "core/config/FontSizes.h"
#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/hud/TopFunctionIds.h"

namespace {

constexpr const char* CAPTION = "timeAward_TopGrid_name";
constexpr Point GLOW_MIDDLE{45, 45};

} // namespace

TimeAwardTopButton::TimeAwardTopButton()
    : image_(make<SkinBitmap>("timeAward_topgrid")), caption_(BaseTextField::styled(CAPTION)),
      glow_(*this, GLOW_MIDDLE) {
    add(image_);
    add(caption_);
}

void TimeAwardTopButton::setCaption(const std::string& text, uint32_t colour) {
    caption_->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_SMALLL_BEST, colour));
    caption_->fitText(text);
    const StyleRecord style = ResourceStore::getStyle(CAPTION);
    // Centres the caption in its style box, after fitText has settled the width: x 10, w 80 and a
    // caption 60 wide give 10 + 20 / 2 = 20.
    caption_->setX(style.x + (style.w - caption_->width()) / 2);
}

double TimeAwardTopButton::width() const {
    return std::max(image_->width(), caption_->width());
}

void TimeAwardTopButton::onClick() {
    NotificationBus::sendNotification(NotificationIds::TOPFUNC_BUTTON, TopFunctionIds::TIME_AWARD);
}
