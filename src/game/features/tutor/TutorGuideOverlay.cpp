/*
 * Turns the entries of a step into lights with arrows and into boxes of words, and keeps them in
 * place. show() builds them once; follow() then runs every frame, asks placeOf() for each light,
 * and calls layOut() when something has moved. Hiding a step takes the overlay off the stage but
 * leaves follow() on the frame list, so the step returns by itself. Only close() ends that.
 * isDimmed_ belongs to the whole step and decides both the darkness and which taps pass.
 */
#include "game/features/tutor/TutorGuideOverlay.h"

#include "core/ani/Effect.h"
#include "core/config/FontSizes.h"
#include "core/config/NotificationIds.h"
#include "core/config/ResourcePaths.h"
#include "core/config/SceneTypeIds.h"
#include "core/interactive/MouseDispatcher.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/Html.h"
#include "game/config/PanelIds.h"
#include "game/features/scene/SceneController.h"
#include "game/features/tutor/TutorConstants.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/Stage.h"

#include <algorithm>

namespace {

constexpr double DARKNESS = 0.3;
constexpr double MARGIN = 10; // between a target and the edge of its light, which cuts no name beside it
constexpr double EDGE = 8;    // of a light, where nothing is to be seen
constexpr double ARROW = 95;  // how long it is
constexpr double GAP = 10;    // between light and arrow, arrow and hint, hint and screen
constexpr double PADDING = 14;
constexpr double MOST_WORDS = 800;  // on one line
constexpr double NOTICES_END = 164; // important notices pass above this line
constexpr double SKIP_SPACE = 8;    // between "Skip" and the edge of the screen
constexpr double FINGER = 20;       // how far from one place it taps
constexpr double SPEAKER = 252;     // the width of somebody who talks, in the lower left corner
constexpr Point UPPER_SKIP{236, 57};

// Where windows of the usual size begin.
Point windowCorner() {
    return {(StageLayers::WIN_WIDTH - StageLayers::WIN_WIDTH_MIN) / 2.0,
            (StageLayers::WIN_HEIGHT - StageLayers::WIN_HEIGHT_MIN) / 2.0};
}

double kept(double place, double size, double room) {
    // A thing that is too large keeps its beginning on the screen. In a room of 1000, size 100 at
    // 950 moves to 890; size 1200 would give -210 and is set to 10.
    return std::max(GAP, std::min(place, room - size - GAP));
}

} // namespace

TutorGuideOverlay::TutorGuideOverlay() : skip_(make<Button>("", ButtonLook::GREAT_MAIN)) {
    skip_->setTextImage("tutor_skip");
    // The button only sends the notification; it does not hide the overlay itself.
    skip_->clickCallBack = [] { NotificationBus::sendNotification(NotificationIds::TUTOR_STOP); };
    add(layer_);
    add(skip_);
}

void TutorGuideOverlay::show(const TutorStep& step, const std::optional<TutorPointer>& pointer) {
    close();
    isDimmed_ = true;
    // An entry with text becomes a box of words and nothing else; one without text becomes a
    // light.
    for (const TutorHighlightData& data : step) {
        if (!data.lightText.empty()) {
            hints_.push_back({data, makeHint(data)});
            layer_->add(hints_.back().box);
            continue;
        }
        // One light without dimScreen leaves the whole step bright. Entries with words have no say
        // in this.
        isDimmed_ = isDimmed_ && data.dimScreen;
        // A target named in the entry goes before the pointer that was passed for the step.
        const std::optional<TutorPointer> named = TutorStepTargets::named(data.lightTarget);
        Light light{data, named ? named : pointer, make<Shape>(), Effect::fetch(), {}};
        light.arrow->load(ResourcePaths::TUTOR_ARROW);
        ColorStateFilters::setGlow(light.arrow);
        layer_->add(light.frame);
        layer_->add(light.arrow);
        lights_.push_back(light);
    }
    scene_ = views().curSceneType;
    // Taken before the step is laid out, because placeSkip() keeps the button away from this spot.
    lastTap_ = StageLayers::stage->pointerPosition();
    NotificationBus::addToFrameProcessList({this, &TutorGuideOverlay::follow});
    follow();
}

void TutorGuideOverlay::close() {
    NotificationBus::removeFromFrameProcessList({this, &TutorGuideOverlay::follow});
    removeFromParent();
    // The arrows are destroyed while lights_ still holds them; the lists are emptied afterwards.
    for (const Light& light : lights_)
        light.arrow->destroy();
    lights_.clear();
    hints_.clear();
    layer_->removeAll();
}

// ---- Where it stands

void TutorGuideOverlay::follow() {
    if (controllers().scene().findingWay())
        return removeFromParent(); // the hero is on his way already
    // An overlay that was hidden counts as moved, so it is laid out afresh when it returns. That
    // also covers places stored in a frame that ended early because a later light had none.
    bool hasMoved = !parent();
    for (Light& light : lights_) {
        const std::optional<Rect> place = placeOf(light);
        if (!place)
            return removeFromParent();
        // The new place is stored even if an earlier light has moved already: |= evaluates its
        // right side each time, where || would skip it.
        hasMoved |= std::exchange(light.place, *place) != *place;
    }
    // Words without a light have no target to tell whether they still fit, so the scene decides.
    if (lights_.empty() && (hints_.empty() || views().curSceneType != scene_))
        return removeFromParent();
    if (!parent())
        StageLayers::prompt().addAt(this, 0); // questions stay above it
    // Something may have come to lie over the button, which then needs another spot. At
    // UPPER_SKIP, the last resort, this is not asked, or the step might be laid out again in every
    // frame.
    const bool isSkipHidden = skip_->position() != UPPER_SKIP && !MouseDispatcher::isInReach(*skip_);
    if (hasMoved || isSkipHidden)
        layOut();
}

// Where the light is. Nothing while its target cannot be touched.
std::optional<Rect> TutorGuideOverlay::placeOf(const Light& light) const {
    const TutorHighlightData& data = light.data;
    const bool hasSize = data.w > 0 && data.h > 0;
    if (!light.pointer) { // the script gives its place
        // A fixed place cannot show whether anything there can be touched, so it is accepted only
        // in a step that is not dimmed.
        if (isDimmed_ || !hasSize)
            return {};
        return Rect{double(data.x), double(data.y), double(data.w), double(data.h)}.moved(windowCorner().x,
                                                                                          windowCorner().y);
    }
    const DisplayObject* target = light.pointer->find();
    if (!target || !MouseDispatcher::isInReach(*target, this))
        return {};
    const Rect bounds = target->bounds(StageLayers::rootLayout);
    if (!hasSize)
        return bounds.grown(MARGIN);
    // With a size from the script, the light begins at the given part of the target, or is centred
    // on it: a light 50 wide on a target 200 wide at x = 100 begins at 175.
    const Point corner = light.pointer->part
                             ? Point{bounds.x, bounds.y} + *light.pointer->part
                             : Point{bounds.x + (bounds.width - data.w) / 2, bounds.y + (bounds.height - data.h) / 2};
    return Rect{corner.x, corner.y, double(data.w), double(data.h)};
}

void TutorGuideOverlay::layOut() {
    drawing().clear();
    if (isDimmed_ && !lights_.empty()) {
        drawing().fill(0, DARKNESS).rect(StageLayers::window());
        // The lights go into the same fill as the window and so become holes in the darkness.
        for (const Light& light : lights_)
            drawing().rect(light.place);
    }
    // The order matters: the words need to know on which side the arrow stands, and the skip
    // button avoids the words where they finally are.
    bool isArrowAbove = true;
    for (const Light& light : lights_)
        isArrowAbove = pointAt(light);
    for (const Hint& hint : hints_)
        placeHint(hint, isArrowAbove);
    placeSkip();
}

// Where it hides no words: above a talk, in the lower right corner of a window, or else beside the player's chat.
void TutorGuideOverlay::placeSkip() {
    const PanelLayer& windows = StageLayers::panel();
    Rect skip{SPEAKER, StageLayers::WIN_HEIGHT - skip_->height() - SKIP_SPACE, skip_->width(), skip_->height()};
    if (windows.isPanelOpen(PanelIds::NPCDIALOG))
        skip.y -= ResourceStore::getStyle("npcDialogUI").h;
    else if (windows.isAnyPanelOpen())
        skip.x = StageLayers::WIN_WIDTH - skip.width - SKIP_SPACE;
    else if (views().curSceneType == SceneTypeIds::FATESLOT) // its masters sit along the lower edge
        skip = {UPPER_SKIP.x, UPPER_SKIP.y, skip.width, skip.height};
    // The move clears the finger with room to spare. With the button's top at 500, a tap counts
    // from 480 downwards; at a height of 50 it moves up by 90, and its lower edge is then at 460.
    if (skip.grown(FINGER).contains(fromStage(lastTap_))) // whoever taps there once more must not end the guide
        skip.y -= skip.height + 2 * FINGER;
    const bool isInTheWay =
        std::ranges::any_of(lights_, [&](const Light& light) { return light.place.grown(-EDGE).intersects(skip); }) ||
        std::ranges::any_of(hints_, [&](const Hint& hint) { return hint.box->bounds(this).intersects(skip); });
    // The button is moved there first, because isInReach() tests it where it stands.
    skip_->setPosition(skip.x, skip.y);
    if (isInTheWay || !MouseDispatcher::isInReach(*skip_))
        skip_->setPosition(UPPER_SKIP);
}

// The arrow stands above or below, where there is room, or to the left. Returns whether it stands above.
bool TutorGuideOverlay::pointAt(const Light& light) const {
    const Rect& place = light.place;
    SkinResources::drawByScaleBitmap(light.data.type == TutorConstants::LIGHT_CIRCLE ? "tutor_circle" : "tutor_rect",
                                     light.frame->drawing(), int(place.width), int(place.height));
    light.frame->setPosition(place.x, place.y);

    double hintHeight = 0;
    // The tallest box counts, so that arrow and words both fit on the chosen side. With a box 60
    // high, needed is 10 + 95 + 80 = 185.
    for (const Hint& hint : hints_)
        hintHeight = std::max(hintHeight, hint.box->height() + 2 * GAP);
    const double needed = GAP + ARROW + hintHeight;
    const std::string& wanted = light.data.arrowDir;
    if (wanted == TutorConstants::LEFT) {
        light.arrow->setRotation(0);
        light.arrow->setPosition(place.x - GAP - ARROW, place.y + place.height / 2);
        // An arrow on the left leaves the space above free, so the words are placed as if it stood
        // above.
        return true;
    }
    const bool fitsAbove = place.y >= needed, fitsBelow = place.bottom() + needed <= StageLayers::WIN_HEIGHT;
    const bool wantsBelow = wanted == TutorConstants::DOWN || wanted == TutorConstants::RIGHT;
    // The arrow leaves the wanted side only if it does not fit there and does fit on the other. If
    // neither side has room, it stays where it was wanted.
    const bool isBelow = wantsBelow ? fitsBelow || !fitsAbove : fitsBelow && !fitsAbove;
    light.arrow->setRotation(isBelow ? 270 : 90);
    // The position is that of the arrow's tail: below a light that ends at 300 the tail is at 405,
    // and the tip reaches up to 310.
    light.arrow->setPosition(place.x + place.width / 2, isBelow ? place.bottom() + GAP + ARROW : place.y - GAP - ARROW);
    return !isBelow;
}

// ---- Words

Ref<Sprite> TutorGuideOverlay::makeHint(const TutorHighlightData& data) {
    const Ref<Sprite> box = make<Sprite>();
    const Ref<Shape> ground = make<Shape>();
    // The background is added first, to lie under the words, but drawn last, when their size is
    // known.
    box->add(ground);
    double x = PADDING;
    std::string text = ResourceStore::getLang(data.lightText);
    // From "{coin}Tap here" the picture "coin" and the words "Tap here" are made. If there is no
    // such picture, its name is still cut off.
    if (const size_t end = text.find('}'); text.starts_with('{') && end != std::string::npos) { // a picture first
        if (const Ref<Bitmap> picture = ResourceStore::getImg(text.substr(1, end - 1))) {
            picture->setPosition(x, PADDING);
            box->add(picture);
            x += picture->width();
        }
        text = text.substr(end + 1);
    }
    const Ref<BaseTextField> words = make<BaseTextField>();
    words->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_BIG, TutorConstants::TEXT_COLOR, true));
    words->setPosition(x, PADDING);
    // A width from the script sets where lines break. Without one the text stays on a single line,
    // unless that exceeds MOST_WORDS.
    if (data.w > 0) {
        words->setWidth(data.w);
        words->fitHtml(text);
    } else {
        words->fitText(text);
        if (words->width() > MOST_WORDS) { // another language may need a second line
            words->setWidth(MOST_WORDS);
            words->fitHtml(Html::plain(text));
        }
    }
    box->add(words);
    const Rect& content = box->contentBounds();
    // The content starts at PADDING, so adding it once more on the far side makes the margins
    // equal: words 200 wide without a picture end at 214, and the background is 228 wide.
    SkinResources::drawByScaleBitmap("component_tip_tipbg", ground->drawing(), int(content.right() + PADDING),
                                     int(content.bottom() + PADDING));
    return box;
}

void TutorGuideOverlay::placeHint(const Hint& hint, bool isArrowAbove) const {
    const double width = hint.box->width(), height = hint.box->height();
    // An offset of (0, 0) means that the script gives no place.
    const bool isPlaced = hint.data.x != 0 || hint.data.y != 0;
    Point place;
    if (lights_.empty())
        place = isPlaced ? windowCorner() + Point{double(hint.data.x), double(hint.data.y)}
                         : Point{(StageLayers::WIN_WIDTH - width) / 2, windowCorner().y + 2 * ARROW};
    else if (const Rect& light = lights_.front().place; isPlaced)
        place = {light.x + hint.data.x, light.y + hint.data.y};
    else {
        const double above = light.y - 2 * GAP - ARROW - height, below = light.bottom() + GAP;
        // A light at y = 300 with a box 60 high gives above = 300 - 20 - 95 - 60 = 125, which is
        // among the notices. The words then go directly under the light while the arrow stays
        // above, provided there is room.
        const bool isHighUp = above < NOTICES_END && below + height + GAP <= StageLayers::WIN_HEIGHT;
        place = {light.x + (light.width - width) / 2, !isArrowAbove ? below + GAP + ARROW : isHighUp ? below : above};
    }
    hint.box->setPosition(kept(place.x, width, StageLayers::WIN_WIDTH), kept(place.y, height, StageLayers::WIN_HEIGHT));
}

bool TutorGuideOverlay::passThrough() {
    const Point finger = pointer();
    // In a step of words alone the flag is still true and there are no lights, so the answer is
    // false everywhere.
    return !isDimmed_ || std::ranges::any_of(lights_, [&](const Light& light) { return light.place.contains(finger); });
}
