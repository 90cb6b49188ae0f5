#pragma once
#include "game/features/camp/CampBattleRecords.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class SkinBitmap;

// The result of a fight. A tap on a fighter's name opens a menu with what the player can do with him.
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
