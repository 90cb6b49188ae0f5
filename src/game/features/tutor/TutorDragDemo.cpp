/*
 * Acts out a drag and then carries it out. start() lets await() look every frame until the
 * destination can be touched; seekFree() first chooses the general and the position if the drag
 * leaves them open. fly() moves a drawn copy while the real object stays where it is, and drop()
 * does the actual putting. finish() cleans up and reports through done, whereas stop() ends
 * everything without a report.
 */
#include "game/features/tutor/TutorDragDemo.h"

#include "core/config/NotificationIds.h"
#include "core/interactive/MouseDispatcher.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/formation/ArrayTalentController.h"
#include "game/features/formation/DeployPetHead.h"
#include "game/features/formation/DeploySlot.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/tutor/TutorConstants.h"
#include "game/frame/ControllerRegistry.h"

#include <algorithm>

namespace {

using To = TutorTargets;

constexpr double FLIGHT = 1;  // seconds
constexpr double REST = 0.5;  // a fate lies there before it is put in
constexpr double READING = 4; // seconds for the words, when nothing can be shown
constexpr int SHARPNESS = 2;  // pixels a unit

// A head whose picture still loads would fly as an empty frame.
bool isLoading(DisplayObject& object) {
    // Searches the whole tree below the object: one image without its picture, at any depth, is
    // enough.
    if (const LoadImage* image = dynamic_cast<LoadImage*>(&object))
        return !image->picture();
    const Sprite* container = dynamic_cast<Sprite*>(&object);
    return container && std::ranges::any_of(container->children(),
                                            [](const Ref<DisplayObject>& child) { return isLoading(*child); });
}

} // namespace

std::optional<TutorDragDemo::Drag> TutorDragDemo::of(int tutorId, int step) {
    // Here the position is fixed. In the drag with seeksFree the indexes are left open, and
    // seekFree() fills them in.
    if (tutorId == TutorConstants::DEPLOY && step <= 1)
        return Drag{{To::DEPLOY_HEAD}, {To::DEPLOY_PLACE, 4}};
    if (tutorId == TutorConstants::Msg19 && step == 9)
        return Drag{{To::DEPLOY_HEAD}, {To::DEPLOY_PLACE}, true};
    if (tutorId == TutorConstants::FASTESLOT && step == 2)
        return Drag{{To::FATE_ITEM}, {To::FATE_SLOT}};
    return {};
}

void TutorDragDemo::start(const Drag& drag) {
    // A demonstration that still runs is dropped without calling done.
    stop();
    drag_ = drag;
    NotificationBus::addToFrameProcessList({this, &TutorDragDemo::await});
}

void TutorDragDemo::stop() {
    NotificationBus::removeFromFrameProcessList({this, &TutorDragDemo::await});
    tween_.stop();
    removeFromParent();
    removeAll();
}

void TutorDragDemo::await() {
    const DisplayObject* where = drag_.where.find();
    if (!where || !MouseDispatcher::isInReach(*where))
        return;
    if (drag_.seeksFree)
        return seekFree();
    const Ref<DisplayObject> what = drag_.what.find();
    // The destination is ready but there is nothing visible to drag, so the demonstration ends at
    // once instead of waiting on.
    if (!what || what->width() < 1 || what->height() < 1)
        return finish();
    // From here on the tween leads; another call of await() would start a second flight.
    NotificationBus::removeFromFrameProcessList({this, &TutorDragDemo::await});
    fly(*what, *where);
}

void TutorDragDemo::seekFree() {
    const ArrayTalentController& formations = controllers().arrayTalent();
    const Ref<ArrayRecord> shown = formations.getArray(formations.selectDeploy);
    if (!shown)
        return; // the server has not told of it yet
    const auto stands = [&](const Long64& petId) {
        return std::ranges::find(shown->members, petId, &ArrayMemberRecord::petUid) != shown->members.end();
    };
    // A position is free if it can be found on the screen and its petUid belongs to no general of
    // the player.
    const auto place = std::ranges::find_if(shown->members, [](const ArrayMemberRecord& member) {
        return To::find(To::DEPLOY_PLACE, member.position) && !controllers().pet().getPetById(member.petUid);
    });
    int general = 0;
    Ref<DeployPetHead> head;
    // Passes over the heads of generals who already stand in the formation. If heads 0 and 1 do,
    // general ends at 2. The loop also ends where there are no more heads, or at a head without
    // data.
    while ((head = Ref<DisplayObject>(To::find(To::DEPLOY_HEAD, general)).as<DeployPetHead>()) && head->data() &&
           stands(head->data()->petId))
        ++general;
    // await() is still on the frame list, so the search is simply repeated in the next frame.
    if (head && isLoading(*head))
        return;
    NotificationBus::removeFromFrameProcessList({this, &TutorDragDemo::await});
    // No free position or no free general: nothing is moved, and the step ends after the time for
    // reading.
    if (place == shown->members.end() || !head || !head->data()) {
        tween_ = Tween::call(READING, {this, &TutorDragDemo::finish});
        return;
    }
    // The choice is stored because drop() looks both objects up again.
    drag_.what.index = general;
    drag_.where.index = place->position;
    fly(*head, *drag_.where.find());
}

void TutorDragDemo::fly(DisplayObject& what, const DisplayObject& where) {
    const Rect from = what.bounds(StageLayers::rootLayout), to = where.bounds(StageLayers::rootLayout);
    const Rect content = what.contentBounds();
    const auto picture = make<Picture>(int(content.width) * SHARPNESS, int(content.height) * SHARPNESS);
    // The content may begin left of or above the object's origin. Moving its corner to (0, 0)
    // keeps that part in the picture: content that begins at x = -5 is shifted by 5.
    picture->draw(what, Matrix::translation(-content.x, -content.y).then(Matrix::scaling(SHARPNESS, SHARPNESS)));
    picture_->setPicture(picture);
    picture_->setScale(1.0 / SHARPNESS);
    picture_->setPosition(from.x, from.y);
    DisplayUtil::drawRect(this, StageLayers::window(), 0.3);
    add(picture_);
    StageLayers::effect().add(this);
    // The picture ends centred on its place: a head 60 wide on a place 100 wide at x = 300 stops
    // at 320.
    tween_ = Tween::to(picture_, FLIGHT)
                 .x(to.x + (to.width - from.width) / 2)
                 .y(to.y + (to.height - from.height) / 2)
                 .done({this, [this] {
                            if (drag_.what.target == To::FATE_ITEM)
                                tween_ = Tween::call(REST, {this, &TutorDragDemo::drop});
                            else
                                drop();
                        }});
}

void TutorDragDemo::drop() {
    // Both are looked up anew, since the window may have changed during the flight. If one is
    // gone, nothing is put anywhere, but the step still finishes.
    const Ref<DisplayObject> what = drag_.what.find(), where = drag_.where.find();
    if (const Ref<DeployPetHead> head = what.as<DeployPetHead>()) {
        if (const Ref<DeploySlot> slot = where.as<DeploySlot>(); slot && slot->isOpen() && head->data())
            slot->onDropPet(head->data()->petId);
    } else if (what && where) {
        NotificationBus::sendNotification(NotificationIds::FATESLOT_TUTOR_PUT, {}, {}, {where, what});
    }
    finish();
}

void TutorDragDemo::finish() {
    // stop() comes before done(), so that a demonstration started by the listener is not stopped
    // here.
    stop();
    done();
}
