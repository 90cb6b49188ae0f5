#include "game/features/hud/TopFunctionButton.h"

#include "core/ani/Effect.h"
#include "core/config/NotificationIds.h"
#include "core/config/ResourcePaths.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/img/SkinBitmap.h"

namespace {

constexpr Point GLOW_MIDDLE{47, 45};

} // namespace

TopFunctionButton::TopFunctionButton() : image_(make<SkinBitmap>("", "TopGrid")) {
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
    data && data->highlight ? startGlow() : stopGlow();
}

void TopFunctionButton::startGlow() {
    if (glow_)
        return;
    glow_ = Effect::fetch();
    glow_->load(ResourcePaths::ACTIVITY_FRAME);
    glow_->setPosition(GLOW_MIDDLE);
    add(glow_);
}

void TopFunctionButton::stopGlow() {
    if (const Ref<Effect> ended = std::exchange(glow_, nullptr))
        ended->destroy();
}

void TopFunctionButton::onClick() {
    const Ref<TopFunctionButton> keep = this;
    NotificationBus::sendNotification(NotificationIds::TOPFUNC_BUTTON, id());
    btnClickHandler();
}
