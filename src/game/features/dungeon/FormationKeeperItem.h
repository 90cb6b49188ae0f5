#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/dungeon/FormationDungeonRecords.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class SkinBitmap;

// A keeper of a point. A tap begins the battle against him, or says why he cannot be fought. A keeper who has been
// beaten can be fought again.
class FormationKeeperItem : public Sprite, public IClickable {
public:
    static constexpr int KEEPER_LOCK = 0, KEEPER_PASS = 1, KEEPER_DIM = 2, KEEPER_UNLOCK = 3;

    FormationKeeperItem();

    void setData(const FormationDungeonEntryRecord& keeper, int pointId, int formationId);
    void setState(int state);
    int keeperId() const { return keeperData_.keeperId; }
    Point extent() const; // of the keeper's picture

    void onClick() override;

private:
    bool isLeader() const { return keeperData_.keeperKind == FormationDungeonEntryRecord::KEEPER_LEADER; }
    void showTip() const;

    FormationDungeonEntryRecord keeperData_;
    int ownerPointId_ = 0;
    int ownerFormationId_ = 0;
    int state_ = KEEPER_LOCK;
    const Ref<SkinBitmap> bitmap_;
    const Ref<BaseTextField> keeperName_;
};
