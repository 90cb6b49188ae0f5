/*
 * Lays out what the visits share: a portrait loaded by card number, a title on a plate, and at the
 * right a stage with a figure that can be tapped. The constructor builds the fixed parts and hooks
 * up the callbacks, then setData() keeps the progress and loads the figure. With the figure's
 * first frame a bubble appears above it, and a tap takes it away. Derived views can add their
 * buttons with addAction() and read act_.
 */
#include "game/features/beauty/BeautyClaimViewBase.h"

#include "core/config/ResourcePaths.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/ClipImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/beauty/BeautyClickMeBubble.h"
#include "game/features/scene/BeautyFollowerClip.h"

namespace {

constexpr double WIDTH = StageLayers::WIN_WIDTH_MIN, HEIGHT = StageLayers::WIN_HEIGHT_MIN;
constexpr double STAGE = 410;     // the upper edge of the stage, from the top of the layout
constexpr double FEET = 34;       // where the figure stands, from the upper edge of the stage
constexpr double ABOVE_CLIP = 10; // the upper edge of a portrait that is higher than the screen
constexpr double TITLE = 36;

} // namespace

BeautyClaimViewBase::BeautyClaimViewBase(int type, const std::string& title)
    : portrait_(make<ClipImage>()), stage_(make<SkinBitmap>("beauty_taizi")), figure_(make<BeautyFollowerClip>()),
      bubble_(make<BeautyClickMeBubble>()) {
    setPosition((StageLayers::WIN_WIDTH - WIDTH) / 2, (StageLayers::WIN_HEIGHT - HEIGHT) / 2);
    portrait_->load(ResourcePaths::getBeautySWF("beauty" + std::to_string(type)),
                    {this, &BeautyClaimViewBase::placeClip});
    add(portrait_);
    add(make<SkinBitmap>("beauty_visit_bg", "beautyVisit_bg"));
    const Ref<SkinBitmap> plate = make<SkinBitmap>("beauty_list_item_select");
    const Ref<SkinBitmap> words = make<SkinBitmap>(title);
    plate->setPosition((WIDTH - plate->width()) / 2, TITLE);
    words->setPosition((WIDTH - words->width()) / 2, TITLE + (plate->height() - words->height()) / 2);
    add(plate);
    add(words);
    stage_->setPosition(WIDTH - stage_->width(), STAGE);
    add(stage_);

    // The stage must have its place first, because the figure stands in the middle of it, with the
    // feet at 410 + 34 = 444.
    figure_->setPosition(stage_->x() + stage_->width() / 2, STAGE + FEET);
    figure_->firstFrameCallBack = {this, &BeautyClaimViewBase::showBubble};
    figure_->clickCallBack = {this, &BeautyClaimViewBase::hideBubble};
    add(figure_);
}

void BeautyClaimViewBase::setData(const BeautyActionResultRecord& act, const BeautyRecord& beauty) {
    act_ = act;
    figure_->load(beauty.body);
}

void BeautyClaimViewBase::play() {
    ClipImage::setMoveclip(portrait_->clip(), false);
    figure_->play();
}

void BeautyClaimViewBase::stop() {
    ClipImage::setMoveclip(portrait_->clip());
    figure_->stop();
}

void BeautyClaimViewBase::greet() {
    figure_->onClick();
}

void BeautyClaimViewBase::placeClip() {
    // Both edges of the screen in the coordinates of this view. On a screen 760 high, y() is 60,
    // so bottom is 700 and top is -50. A portrait 700 high gets y 0 and stands on the lower edge;
    // one 800 high would get -100 and is held at -50, so its lower end is cut off instead of the
    // head.
    const double bottom = StageLayers::WIN_HEIGHT - y(), top = -y() + ABOVE_CLIP;
    portrait_->setY(std::max(bottom - portrait_->height(), top));
}

void BeautyClaimViewBase::showBubble() {
    add(bubble_);
    // Counts the figure's y as its feet. The height is needed here, which is why this waits for
    // the first frame.
    bubble_->setPosition(figure_->x() - bubble_->width() / 2, figure_->y() - figure_->height() - bubble_->height());
}

void BeautyClaimViewBase::hideBubble() {
    bubble_->removeFromParent();
}

Ref<Button> BeautyClaimViewBase::addAction(const std::string& textImage, const std::string& styleName,
                                           const Callback<void()>& tapped) {
    // The button is added without a position, so the caller has to place it.
    const Ref<Button> button = make<Button>("", ButtonLook::GREAT_MAIN);
    button->setTextImage(textImage);
    button->setStyleName(styleName);
    button->clickCallBack = tapped;
    add(button);
    return button;
}
