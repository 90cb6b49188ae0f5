#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Shape.h"
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;
class Effect;
class LoadImage;
struct SceneNpcRecord;

// The head of an NPC with the name below it, and a mark when the NPC has a quest for the player. A tap begins the talk.
class NpcGroupHeadButton : public Sprite, public IClickable, public ILongPressTip {
public:
    NpcGroupHeadButton();

    void showInfo(const SceneNpcRecord& npc, int questState);
    void clear();
    int npcId() const { return id_; } // -1 when the button shows nobody
    DisplayObject* ground() const;    // what the head and the name cover, without the mark

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    void showMark(const std::string& effectName);

    int id_ = -1;
    const Ref<Shape> ground_ = make<Shape>();
    const Ref<LoadImage> head_;
    const Ref<BaseTextField> name_;
    Ref<Effect> stateMark_;
};
