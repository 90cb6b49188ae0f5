#pragma once
#include "game/features/holycity/HegemonyCityPointRecord.h"
#include "game/features/scene/CharacterClip.h"

class HegemonyCityNamePlate;

// The figure of one of the people of the holy city. A tap begins a talk.
class HegemonyCityNpcAvatar : public CharacterClip {
public:
    HegemonyCityNpcAvatar();

    void setData(const HegemonyCityPointRecord& npc);

    Callback<void(const HegemonyCityPointRecord&)> npcCallBack;
    const Ref<HegemonyCityNamePlate> plate;

private:
    HegemonyCityPointRecord npc_;
};
