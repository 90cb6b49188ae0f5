/*
 * Plays an omen and unrolls a strip of text by widening the mask that covers it. play starts both,
 * unrolled follows when the mask has its full width, and stop clears everything after a short time
 * for reading, 1.6 seconds after the start.
 */
#include "game/features/generals/TrainResultEffect.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"

#include <algorithm>

namespace {

constexpr double WIDTH = 192;
constexpr double HEIGHT = 145;
constexpr Point OMEN_PLACE{96, 30};
constexpr double ROLLED_UP = 0.001; // of the width
constexpr double UNROLL_SECONDS = 1;
constexpr double READ_SECONDS = 0.6;
// Indexed by the number of values that have not fallen, 0 to 3.
constexpr const char* OMENS[] = {ResourcePaths::TRAIN_DAXIONG, ResourcePaths::TRAIN_XIONG, ResourcePaths::TRAIN_JI,
                                 ResourcePaths::TRAIN_DAJI};

} // namespace

TrainResultEffect::TrainResultEffect() : text_(make<BaseTextField>()) {
    setStyleName("TrainEffect");
    setTakesPointer(false);
    setChildrenTakePointer(false);
    text_->setStyleName("TrainEffect_inkText");
    strip_->add(make<SkinBitmap>("train_inkstick", "TrainEffect_inkstick"));
    strip_->add(text_);
    DisplayUtil::drawRect(window_, {0, 0, WIDTH, HEIGHT});
    strip_->setMask(window_);
}

void TrainResultEffect::play(int upCount, const std::string& html) {
    // A second play may come while the first still runs, so its tween and omen have to go first.
    stop();
    add(strip_);
    add(window_);
    text_->singleLineHtml(html);
    text_->setX((WIDTH - text_->width()) / 2);
    omen_ = Effect::play(*this, OMENS[std::clamp(upCount, 0, 3)], OMEN_PLACE, {this, [this] { omen_ = nullptr; }});
    window_->setScaleX(ROLLED_UP);
    step_ = Tween::to(window_, UNROLL_SECONDS).scaleX(1).done({this, &TrainResultEffect::unrolled});
}

void TrainResultEffect::unrolled() {
    // The omen may outlast the unrolling and is then cut off; one that ended by itself has already
    // cleared omen_.
    if (omen_)
        std::exchange(omen_, nullptr)->destroy();
    step_ = Tween::call(READ_SECONDS, {this, &TrainResultEffect::stop});
}

void TrainResultEffect::stop() {
    step_.stop();
    if (omen_)
        std::exchange(omen_, nullptr)->destroy();
    strip_->removeFromParent();
    window_->removeFromParent();
}
