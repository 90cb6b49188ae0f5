#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/arena/ArenaRecords.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class SkinBitmap;

// One player of the ranking. Holding the row opens a menu.
class ArenaHeroListRow : public Sprite, public ILongPressTip {
public:
    static constexpr int HEIGHT = 32;
    enum Choice { LOOK = 0, BEFRIEND = 1 }; // of the menu

    explicit ArenaHeroListRow(int place); // counted from 0; the first three have colours of their own

    void setData(const ArenaOpponentRecord& player);

    Callback<void(const Long64& playerId, int choice)> menuCallBack;

    void showLongPressTip() override;
    void hideLongPressTip() override {}

private:
    Ref<BaseTextField> addColumn(int column, int place);

    Long64 playerId_;
    const Ref<BaseTextField> rank_, level_, name_;
    const Ref<SkinBitmap> trend_;
};
