#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

class LoadImage;
struct SceneNpcRecord;

// The small head of an NPC at a building of the city. A tap sends the hero to the NPC.
class CityNpcHeadIcon : public Sprite, public IClickable, public ILongPressTip {
public:
    CityNpcHeadIcon();
    static Ref<CityNpcHeadIcon> fetch(); // from the pool

    void show(const SceneNpcRecord& npc, int buildingId);
    void clear(); // back to the pool
    void onClick() override;
    void showLongPressTip() override {}
    void hideLongPressTip() override {}

private:
    int id_ = -1;
    int buildingId_ = -1;
    const Ref<LoadImage> head_;
};
