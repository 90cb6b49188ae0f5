#pragma once
#include "game/features/holycity/HegemonyCityPointRecord.h"
#include "game/features/scene/CharacterClip.h"

class HegemonyCityNamePlate;

// One of the people of the holy city, who stands at his place. A tap speaks to him.
class HegemonyCityNpcAvatar : public CharacterClip {
public:
    HegemonyCityNpcAvatar();

    void setData(const HegemonyCityPointRecord& npc);

    Callback<void(const HegemonyCityPointRecord&)> npcCallBack;

private:
    const Ref<HegemonyCityNamePlate> name_;
    HegemonyCityPointRecord npc_;
};
