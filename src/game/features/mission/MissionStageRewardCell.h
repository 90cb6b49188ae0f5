#pragma once
#include "game/widgets/BagItemCell.h"

// What may be won at a stage. It can only be looked at: held, it tells its name.
class MissionStageRewardCell : public BagItemCell {
public:
    explicit MissionStageRewardCell(int index);

    void setKind(int templateId); // 0 leaves the cell empty
    void showLongPressTip() override;
};
