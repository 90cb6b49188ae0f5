#pragma once
#include "game/features/formation/DeployPetHead.h"

class BaseTextField;
class SkinBitmap;

// One position of a formation: closed, free, or with a general who can be dragged and tapped.
class DeploySlot : public Sprite, public DeployPlace, public IClickable {
public:
    explicit DeploySlot(int position);

    void open(const Long64& petId); // without an id, or with one that the roster does not know, it is free
    void release();                 // closed: the formation shown has no such position
    bool isOpen() const { return isOpen_; }
    const Ref<PetInfoRecord>& data() const { return head_->data(); } // the general who stands here
    void setOrderIndex(int index);                                   // the general's turn in the battle, from 0

    void setLeaderIcon(DisplayObject& icon); // there is one icon: the position that had it loses it
    void setGlow(bool glows);
    void playEffect(); // around a general

    Callback<void(int position)> clickCallBack; // a general was tapped

    void onClick() override;
    void onDropPet(const Long64& petId) override;

    const int pos; // 0 to 8

private:
    bool isOpen_ = false;
    const Ref<SkinBitmap> bg_;
    const Ref<DeployPetHead> head_;
    const Ref<Sprite> name_ = make<Sprite>();
    const Ref<BaseTextField> nameText_;
    const Ref<SkinBitmap> border_;
    const Ref<Sprite> hand_ = make<Sprite>(); // shows the general's turn in the battle
    const Ref<SkinBitmap> handBg_;
    const Ref<BaseTextField> handText_;
};
