#pragma once
#include "game/features/camp/CampBattleRecords.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class SkinBitmap;

// How a fight has ended. The fighters' names can be tapped, for what one can do with another player.
class CampResultLine : public Sprite {
public:
    CampResultLine();
    void setData(const CampFightRecord& fight);

private:
    std::string textOf(const CampFightRecord& fight) const;
    void onLink(const std::string& link) const;

    const Ref<BaseTextField> text_;
    const Ref<SkinBitmap> line_;
    CampFightRecord fight_;
};
