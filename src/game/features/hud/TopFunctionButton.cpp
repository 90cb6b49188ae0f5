/*
 * Draws one function record as a picture with a glow, and reports taps by the record's id, or -1
 * when it is empty.
 */
#include "game/features/hud/TopFunctionButton.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/img/SkinBitmap.h"

namespace {

constexpr Point GLOW_MIDDLE{47, 45};

} // namespace

TopFunctionButton::TopFunctionButton() : image_(make<SkinBitmap>("", "TopGrid")), glow_(*this, GLOW_MIDDLE) {
    add(image_);
}

double TopFunctionButton::width() const {
    return image_->picture() ? image_->width() : SIZE;
}

double TopFunctionButton::height() const {
    return image_->picture() ? image_->height() : SIZE;
}

void TopFunctionButton::setData(const Ref<TopFunctionButtonData>& data) {
    data_ = data;
    image_->setBg(data ? "top_" + data->icon : "");
    glow_.show(data && data->highlight);
}

void TopFunctionButton::onClick() {
    // A receiver of the notification may drop this button, so it is held until btnClickHandler has
    // been called.
    const Ref<TopFunctionButton> keep = this;
    NotificationBus::sendNotification(NotificationIds::TOPFUNC_BUTTON, id());
    btnClickHandler();
}
