#include "game/features/tutor/TutorDragDemo.h"

#include "core/config/NotificationIds.h"
#include "core/interactive/MouseDispatcher.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/formation/DeployPetHead.h"
#include "game/features/formation/DeploySlot.h"
#include "game/features/tutor/TutorConstants.h"

#include <algorithm>

namespace {

using To = TutorTargets;

constexpr double FLIGHT = 1;  // seconds
constexpr double REST = 0.5;  // a fate lies there before it is put in
constexpr double READING = 4; // seconds for the words, when nothing can be shown
constexpr int SHARPNESS = 2;  // pixels a unit

template <class Place> Ref<Place> placeAt(TutorTargets::Target target, int index) {
    return Ref<DisplayObject>(TutorTargets::find(target, index)).as<Place>();
}

} // namespace

std::optional<TutorDragDemo::Drag> TutorDragDemo::of(int tutorId, int step) {
    if (tutorId == TutorConstants::DEPLOY && step <= 1)
        return Drag{{To::DEPLOY_HEAD}, {To::DEPLOY_PLACE, 4}};
    if (tutorId == TutorConstants::Msg19 && step == 9)
        return Drag{{To::DEPLOY_HEAD}, {To::DEPLOY_PLACE}, true};
    if (tutorId == TutorConstants::FASTESLOT && step == 2)
        return Drag{{To::FATE_ITEM}, {To::FATE_SLOT}};
    return {};
}

void TutorDragDemo::start(const Drag& drag) {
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
    if (!what || what->width() < 1 || what->height() < 1)
        return finish();
    NotificationBus::removeFromFrameProcessList({this, &TutorDragDemo::await});
    fly(*what, *where);
}

void TutorDragDemo::seekFree() {
    int freePlace = -1, openCount = 0;
    std::vector<Long64> standing;
    for (int i = 0; const Ref<DeploySlot> slot = placeAt<DeploySlot>(To::DEPLOY_PLACE, i); ++i) {
        openCount += slot->isOpen();
        if (slot->data())
            standing.push_back(slot->data()->petId);
        else if (slot->isOpen() && freePlace == -1)
            freePlace = i;
    }
    if (openCount == 0)
        return; // the server has not told of the formation yet
    int general = -1;
    for (int i = 0; const Ref<DeployPetHead> head = placeAt<DeployPetHead>(To::DEPLOY_HEAD, i); ++i)
        if (general == -1 && head->data() && !head->data()->inFormation &&
            std::ranges::find(standing, head->data()->petId) == standing.end())
            general = i;
    NotificationBus::removeFromFrameProcessList({this, &TutorDragDemo::await});
    if (freePlace == -1 || general == -1) {
        tween_ = Tween::call(READING, {this, &TutorDragDemo::finish});
        return;
    }
    drag_.what.index = general;
    drag_.where.index = freePlace;
    fly(*drag_.what.find(), *drag_.where.find());
}

void TutorDragDemo::fly(DisplayObject& what, const DisplayObject& where) {
    const Rect from = what.bounds(StageLayers::rootLayout), to = where.bounds(StageLayers::rootLayout);
    const Rect content = what.contentBounds();
    const auto picture = make<Picture>(int(content.width) * SHARPNESS, int(content.height) * SHARPNESS);
    picture->draw(what, Matrix::translation(-content.x, -content.y).then(Matrix::scaling(SHARPNESS, SHARPNESS)));
    picture_->setPicture(picture);
    picture_->setScale(1.0 / SHARPNESS);
    picture_->setPosition(from.x, from.y);
    DisplayUtil::drawRect(this, StageLayers::window(), 0.3);
    add(picture_);
    StageLayers::effect().add(this);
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
    stop();
    done();
}
