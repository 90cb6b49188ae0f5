#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/arena/ArenaRecords.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class SkinBitmap;

// A player of the ranking. Holding it opens a menu.
class ArenaHeroListRow : public Sprite, public ILongPressTip {
public:
    static constexpr int HEIGHT = 32;
    enum Choice { LOOK = 0, BEFRIEND = 1 };

    explicit ArenaHeroListRow(int place); // the first three, from 0, stand out

    void setData(const ArenaOpponentRecord& player);

    Callback<void(const Long64& playerId, int choice)> menuCallBack;

    void showLongPressTip() override;
    void hideLongPressTip() override {}

private:
    Ref<BaseTextField> addText(int column, int place);

    Long64 playerId_;
    const Ref<BaseTextField> rank_, level_, name_;
    const Ref<SkinBitmap> trend_;
};
