/*
 * Lays out a card and plays its exit. `setLook` has to come before `setTexts`, because the title
 * is fitted to the width of the ground and centred on it. `exit` shrinks the card, then clears it
 * and reports the step.
 */
#include "game/features/blackhouse/BlackHouseCardBase.h"

#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "runtime/time/Tween.h"

namespace {

constexpr double EXIT = 1; // seconds

} // namespace

BlackHouseCardBase::BlackHouseCardBase()
    : ground_(make<SkinBitmap>()), stateIcon_(make<SkinBitmap>("", "basecard_stateIcon")),
      title_(BaseTextField::styled("basecard_title")), detail_(BaseTextField::styled("basecard_detail")) {
    add(ground_);
    add(stateIcon_);
    add(title_);
    add(detail_);
}

void BlackHouseCardBase::setLook(const std::string& ground, const std::string& icon) {
    ground_->setBg(ground);
    stateIcon_->setBg(icon);
}

void BlackHouseCardBase::setTexts(const std::string& title, const std::string& detail) {
    title_->fitText(title, ground_->width());
    title_->setX((ground_->width() - title_->width()) / 2);
    detail_->fitHtml(detail);
}

double BlackHouseCardBase::textEnd() const {
    return detail_->y() + detail_->height();
}

Point BlackHouseCardBase::size() const {
    return {ground_->width(), ground_->height()};
}

void BlackHouseCardBase::exit(int step) {
    // A second call during the exit is ignored, so `callBack` hears only the step of the first.
    if (std::exchange(isLeaving_, true))
        return;
    const auto gone = [this, step] {
        // The card is off the stage and reset before the step is reported, so whoever hears it may
        // show the card again.
        clear();
        callBack(step);
    };
    Tween::to(this, EXIT).alpha(0).scale(0).done({this, gone});
}

void BlackHouseCardBase::clear() {
    removeFromParent();
    Tween::stopAll(this);
    // An exit ends at scale and alpha 0, and the card would stay invisible when next used.
    setScale(1);
    setAlpha(1);
    isLeaving_ = false;
}
