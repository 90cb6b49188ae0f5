#pragma once
#include "game/widgets/BagItemCell.h"

// What may be won at a stage. The item cannot be used, but a long press tells its name.
class MissionStageRewardCell : public BagItemCell {
public:
    explicit MissionStageRewardCell(int index);

    void setKind(int templateId); // 0 leaves the cell empty
    void showLongPressTip() override;
};
