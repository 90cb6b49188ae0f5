/*
 * Plays announcements one at a time from a queue. play() adds an entry, next() takes the first
 * one, and begin() then looks at the screen every frame until it is calm. Without a button the
 * words run and the announcement ends; with one, fly() sends a picture to the button and land()
 * puts the circle on it. Both ways meet in finish(), which clears the stage and calls next()
 * again. now_ holds the current entry until then, so whatever is needed from it must be read
 * before finish().
 */
#include "game/features/tutor/FunctionUnlockEffect.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/MainToolBar.h"
#include "game/features/hud/TopFunctionButton.h"
#include "game/features/hud/TopFunctionPanel.h"
#include "game/features/tutor/TutorConstants.h"
#include "game/features/tutor/TutorialController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

namespace {

constexpr double FLIGHT = 2; // seconds
constexpr int CALM = 12;     // frames; the stage map comes back a moment after its battle
constexpr int PATIENCE = 90;
constexpr int SHARPNESS = 2;  // pixels a unit
constexpr double MIDDLE = 31; // of the round picture on a button, which has its name below

// Below the notices that pass by.
Point placeOfNews() {
    return {StageLayers::WIN_WIDTH / 2.0, StageLayers::WIN_HEIGHT * 0.47};
}

MainHudView& hud() {
    return views().mainHud();
}

Point middleOf(const DisplayObject& object) {
    const Rect bounds = object.bounds(StageLayers::rootLayout);
    return {bounds.x + bounds.width / 2, bounds.y + bounds.height / 2};
}

} // namespace

FunctionUnlockEffect::FunctionUnlockEffect() : circle_(make<TutorCircle>()) {}

void FunctionUnlockEffect::play(const FunctionUnlock& unlock) {
    waiting_.push_back(unlock);
    // While an announcement runs, the new one just joins the queue; the next() at the end of
    // finish() picks it up.
    if (!isBusy_)
        next();
}

void FunctionUnlockEffect::next() {
    isBusy_ = !waiting_.empty();
    controllers().tutor().flyInPending = isBusy_ && StageLayers::panel().visible();
    if (!isBusy_)
        return;
    calmFrames_ = 0;
    now_ = waiting_.front();
    waiting_.pop_front();
    NotificationBus::addToFrameProcessList({this, &FunctionUnlockEffect::begin});
}

// The news waits for the end of a battle or story, for windows that are open by then, and for other words to be read.
void FunctionUnlockEffect::begin() {
    const PanelLayer& windows = StageLayers::panel();
    // A window that opens, or a hidden window layer, sets the count back to 0, so the calm must be
    // unbroken.
    calmFrames_ = windows.visible() && !windows.isAnyPanelOpen() ? calmFrames_ + 1 : 0;
    // With something on the effect layer the wait is 90 frames instead of 12. If that layer
    // empties at frame 40, the limit falls to 12, which the count has passed, and the news begins
    // in that frame.
    if (calmFrames_ < (StageLayers::effect().childCount() > 0 ? PATIENCE : CALM))
        return;
    NotificationBus::removeFromFrameProcessList({this, &FunctionUnlockEffect::begin});
    DisplayUtil::drawRect(this, StageLayers::window(), 0);
    StageLayers::panel().add(this);
    const bool hasButton = now_.bar != FunctionUnlock::NO_BAR;
    Effect::play(*this, ResourcePaths::OPENFUN_WORDEFFECT, placeOfNews(), {this, [this, hasButton] {
                                                                               if (hasButton)
                                                                                   return;
                                                                               // finish() may put the next announcement into now_,
                                                                               // so the id is copied first.
                                                                               const int id = now_.iconId;
                                                                               finish();
                                                                               opened(id);
                                                                           }});
    if (!hasButton)
        return;
    // The bar is opened and the button shown before the flight, because fly() measures where the
    // button is.
    if (now_.bar == TutorConstants::TOOLBAR) {
        hud().toolBar().expand();
        hud().toolBar().showRightButton(now_.flyTo);
    } else {
        hud().topBar().expand();
        hud().topBar().showRightButton(now_.flyTo);
    }
    // If the right's own picture flies, its button stays hidden until finish(). If another picture
    // flies, the button it lands on remains visible.
    if (now_.iconId == now_.rightId)
        if ((hidden_ = button(now_.flyTo)))
            hidden_->setVisible(false);
    Effect::play(*this, ResourcePaths::OPENFUN_EFFECT, placeOfNews(), {this, &FunctionUnlockEffect::fly});
}

DisplayObject* FunctionUnlockEffect::button(int rightId) const {
    // Whatever is not TOOLBAR is looked up in the top bar, so this must not be called for NO_BAR;
    // begin() returns before that can happen.
    if (now_.bar == TutorConstants::TOOLBAR)
        return hud().toolBar().getToolButton(rightId);
    return hud().topBar().getTopButton(rightId);
}

void FunctionUnlockEffect::fly() {
    const DisplayObject* target = button(now_.flyTo);
    // Without a button on the stage there is nowhere to fly to. land() still ends the
    // announcement, so the queue goes on.
    if (!target || !target->stage())
        return land();
    const Ref<DisplayObject> icon = makeIcon();
    const Point half{icon->width() / 2, icon->height() / 2};
    icon->setPosition(placeOfNews() - half);
    add(icon);
    // Positions are those of the upper left corner, hence the half. An icon of 60 by 60 that flies
    // to the middle (500, 40) ends at (470, 10).
    const Point end = middleOf(*target) - half;
    flight_ = Tween::to(icon, FLIGHT).x(end.x).y(end.y).done({this, &FunctionUnlockEffect::land});
}

Ref<DisplayObject> FunctionUnlockEffect::makeIcon() const {
    if (now_.iconId != now_.rightId && now_.bar == TutorConstants::TOPBAR) {
        const Ref<LoadImage> icon = make<LoadImage>();
        icon->load(ResourcePaths::getItemIcon(now_.image));
        return icon;
    }
    if (now_.iconId != now_.rightId)
        if (const Ref<Button> shown = hud().toolBar().getToolButton(now_.iconId); shown && shown->image->picture()) {
            // Drawn at double size and shown at half, the copy keeps the button's size but has
            // finer pixels: 60 units become 120 pixels, scaled by 0.5.
            const auto picture = make<Picture>(int(shown->width()) * SHARPNESS, int(shown->height()) * SHARPNESS);
            picture->draw(*shown, Matrix::scaling(SHARPNESS, SHARPNESS));
            const Ref<Bitmap> icon = make<Bitmap>(picture);
            icon->setScale(1.0 / SHARPNESS);
            return icon;
        }
    return make<Bitmap>(ResourceStore::getImgData(now_.image));
}

void FunctionUnlockEffect::land() {
    // The circle is set before finish(), which may replace now_ with the next announcement.
    if (DisplayObject* target = button(now_.flyTo))
        mark(*target, now_.rightId);
    finish();
}

void FunctionUnlockEffect::finish() {
    if (const Ref<DisplayObject> button = std::exchange(hidden_, nullptr))
        button->setVisible(true);
    removeFromParent();
    // The loop runs over a copy, so it stays valid even if an effect leaves the list of children
    // when it is destroyed.
    for (const Ref<DisplayObject>& part : std::vector(children()))
        if (const Ref<Effect> effect = part.as<Effect>())
            effect->destroy();
    removeAll();
    next();
}

void FunctionUnlockEffect::clear() {
    flight_.stop();
    NotificationBus::removeFromFrameProcessList({this, &FunctionUnlockEffect::begin});
    // The queue is emptied before finish(), whose next() would otherwise start another
    // announcement. With nothing waiting, next() resets isBusy_ and flyInPending.
    waiting_.clear();
    finish();
    unmark();
}

// ---- The circle on a new button

void FunctionUnlockEffect::mark(DisplayObject& button, int rightId) {
    unmark();
    marked_ = &button;
    // The id is captured, since now_ may belong to a later feature by the time of the tap.
    // unmark() takes the handler away, so a second tap reports nothing.
    const Callback<void()> tapped{this, [this, rightId] {
                                      unmark();
                                      opened(rightId);
                                  }};
    if (const Ref<Button> tool = marked_.as<Button>())
        tool->preClickCallBack = {this, [tapped] { tapped(); }};
    if (const Ref<TopFunctionButton> top = marked_.as<TopFunctionButton>())
        top->btnClickHandler = tapped;
    // Centred across the button, but around its picture in height: a circle 80 high stands at y =
    // 31 - 40 = -9.
    circle_->setPosition((button.width() - circle_->width()) / 2, MIDDLE - circle_->height() / 2);
    marked_.as<Sprite>()->add(circle_);
    circle_->play();
}

void FunctionUnlockEffect::unmark() {
    circle_->clear();
    const Ref<DisplayObject> button = std::exchange(marked_, nullptr);
    if (const Ref<Button> tool = button.as<Button>())
        tool->preClickCallBack = nullptr;
    if (const Ref<TopFunctionButton> top = button.as<TopFunctionButton>())
        top->btnClickHandler = nullptr;
}
