/*
 * Shows a general's head and carries him by drag to whatever DeployPlace lies under the finger.
 * The press remembers his id, the drag frames open slots, and the drop hands the id to the place,
 * which decides what to ask for through send.
 */
#include "game/features/formation/DeployPetHead.h"

#include "core/config/NotificationIds.h"
#include "core/config/ResourcePaths.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/SkinResources.h"
#include "core/ui/img/LoadImage.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/formation/DeploySlot.h"

DeployPetHead::DeployPetHead(double scale) : iconImage_(make<LoadImage>()) {
    iconImage_->setScale(scale);
    add(iconImage_);
}

void DeployPetHead::setData(const Ref<PetInfoRecord>& pet) {
    data_ = pet;
    if (pet)
        iconImage_->load(ResourcePaths::getNpcSmallHeadIcon(pet->bodyImg));
    else
        iconImage_->destroy();
}

void DeployPetHead::send(const Long64& petId, int position) {
    NotificationBus::sendNotification(NotificationIds::DEPLOYDRAG, Value::of(petId), position);
}

void DeployPetHead::onPress() {
    DragSource::onPress();
    dragged_ = data_ ? data_->petId : Long64();
}

Ref<Picture> DeployPetHead::dragPicture() {
    // Without a general there is no picture to drag.
    return data_ ? iconImage_->picture() : nullptr;
}

void DeployPetHead::onDragOver() {
    // A closed slot gets no frame, for nobody can stand there.
    if (const Ref<DeploySlot> slot = underFinger<DeploySlot>(); slot && slot->isOpen())
        DisplayUtil::bringToFront(slot, SkinResources::selectBorder103);
}

void DeployPetHead::onDrop() {
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
    // The frame is one object shared by all heads, so it has to be taken off the last slot.
    DisplayUtil::removeFromParent(SkinResources::selectBorder103);
    // Uses the id from the press, not data_, which may have changed during the drag. Let go
    // elsewhere, nothing is sent.
    if (const Ref<DeployPlace> place = underFinger<DeployPlace>())
        place->onDropPet(dragged_);
}
