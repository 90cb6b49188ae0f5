#pragma once
#include "core/interactive/DragSource.h"
#include "game/data/PetInfoRecord.h"
#include "runtime/display/Sprite.h"

class LoadImage;

// Where a dragged general can be let go in the window of formations.
class DeployPlace {
public:
    virtual ~DeployPlace() = default;
    virtual void onDropPet(const Long64& petId) = 0;
};

// A general's head that can be dragged to a position, or out of the formation. Where he stands changes only when the
// server says so.
class DeployPetHead : public Sprite, public DragSource {
public:
    explicit DeployPetHead(double scale = 1);

    void setData(const Ref<PetInfoRecord>& pet); // nothing: nobody stands here
    const Ref<PetInfoRecord>& data() const { return data_; }

    // Asks for a general's new position in the formation shown; -1 takes him out.
    static void send(const Long64& petId, int position);

    void onPress() override;

protected:
    Ref<Picture> dragPicture() override;
    void onDragOver() override;
    void onDrop() override;

private:
    const Ref<LoadImage> iconImage_;
    Ref<PetInfoRecord> data_;
    Long64 dragged_; // the general under the finger; meanwhile the server may put somebody else here
};
