#pragma once
#include "game/widgets/BagItemCell.h"

class Button;

// A place of a general's equipment. An empty one says what belongs there. While the player has the blueprint that makes
// the piece in it better, and the general is good enough for that, a button on it uses the blueprint.
class PrescriptionItemCell : public BagItemCell {
public:
    explicit PrescriptionItemCell(const std::string& label);

    void setData(ItemInstanceRecord* item) override;
    void onTemplateLoaded(const Ref<ItemTemplateRecord>& kind) override;

private:
    void usePrescription();

    const Ref<Button> upBtn_; // a child of the cell's parent: a cell is one target to the finger
};
