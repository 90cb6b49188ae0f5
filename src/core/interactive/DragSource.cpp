/*
 * Carries one drag from press to drop. A press takes the drag focus of MouseDispatcher; once the
 * finger has gone far enough, its moves either go to the surrounding list or start the drag, and
 * the end of the focus drops the thing. The state is shared by all sources, so it belongs to
 * whichever holds the focus.
 */
#include "core/interactive/DragSource.h"

#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/SceneBackground.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/scroll/ScrollPanel.h"
#include "runtime/display/Stage.h"

namespace {

// There is one finger, so there is one drag.
Point pressedAt;
bool isDragging = false;

Point finger() {
    return StageLayers::stage->pointerPosition();
}

} // namespace

void DragSource::search(const MouseDispatcher::Visitor& goesOn) {
    MouseDispatcher::searchDown(finger(), [&](const Ref<DisplayObject>& object) {
        // The visitor is asked first, so a blocker can itself be what is sought before it ends the
        // search.
        return goesOn(object) && (!object.as<IMouseBlocker>() || object.as<SceneBackground>());
    });
}

void DragSource::onPress() {
    if (!pressEnabled())
        return;
    // This ends the former holder's drag first, while isDragging still speaks of that one.
    MouseDispatcher::setDragFocus(this);
    pressedAt = finger();
}

void DragSource::onDragMove() {
    if (!isDragging) {
        if (distance(finger(), pressedAt) < DRAG_START || scrollsInstead())
            return;
        isDragging = true;
        StageLayers::drag->setPicture(dragPicture());
        StageLayers::stage->add(StageLayers::drag);
        PopupMenu::hide();
        ToolTip::hide();
        onDragBegin();
    }
    Bitmap& image = *StageLayers::drag;
    image.setPosition(finger() - Point{image.width(), image.height()} * 0.5);
    onDragOver();
}

void DragSource::onDragEnd() {
    // A press that never became a drag ends here, without a drop.
    if (!std::exchange(isDragging, false))
        return;
    StageLayers::drag->setPicture(nullptr);
    onDrop();
}

// Hands the touch over to the list in which this lies.
bool DragSource::scrollsInstead() {
    if (!letsListScroll())
        return false;
    // Works only where the subclass is also a DisplayObject; otherwise this is null and no list is
    // found.
    DisplayObject* object = dynamic_cast<DisplayObject*>(this);
    while (object && !dynamic_cast<ScrollPanel*>(object))
        object = object->parent();
    ScrollPanel* list = dynamic_cast<ScrollPanel*>(object);
    if (!list || !list->wantsToScroll(finger() - pressedAt))
        return false;
    list->onPress();
    return true;
}
