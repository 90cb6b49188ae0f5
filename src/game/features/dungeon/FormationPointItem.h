#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/dungeon/FormationDungeonRecords.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class SkinBitmap;

// A point of the dungeon of formations. A tap opens it, or says why not.
class FormationPointItem : public Sprite, public IClickable {
public:
    static constexpr int POINT_LOCK = 0, POINT_PASS = 1, POINT_DIM = 2, POINT_UNLOCK = 3;

    FormationPointItem();

    void setData(const FormationDungeonGroupRecord& point, int formationId);
    void setState(int state);
    int pointId() const { return pointData_.pointId; }
    Point extent() const; // of its picture

    void onClick() override;

    Callback<void(const FormationDungeonGroupRecord&, int formationId)> onPointClick;

private:
    FormationDungeonGroupRecord pointData_;
    int ownerFormationId_ = 0;
    int state_ = POINT_LOCK;
    const Ref<SkinBitmap> bitmap_;
    const Ref<BaseTextField> pointName_;
};
