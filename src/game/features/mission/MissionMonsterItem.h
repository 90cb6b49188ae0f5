#pragma once
#include "game/features/mission/MissionDropLabel.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class SkinBitmap;

// One kind of enemies of a stage: their badge, their name, and how many there are.
class MissionMonsterItem : public Sprite {
public:
    MissionMonsterItem();
    void setData(const MissionDropLabel& monster); // without a label nothing shows

private:
    const Ref<SkinBitmap> icon_;
    const Ref<BaseTextField> name_;
};
