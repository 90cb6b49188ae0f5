#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/sixarts/SixArtsLevelRecord.h"
#include "game/features/sixarts/SixArtsValueRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <map>
#include <vector>

class Button;
class SixArtsPropertyItem;
class SkinBitmap;

// The arts around the vessel, of which one can be chosen, and the three blessings.
class SixArtsPropertyArea : public Sprite, public IMouseBlocker {
public:
    SixArtsPropertyArea();

    void updateValues(const std::vector<SixArtsLevelRecord>& arts, int playerLevel);
    const SixArtsPropertyItem* selected() const { return selected_; } // nothing, when none is
    bool needsHighCost() const; // without a choice, the server may take an art that is dear by now

    void updateBuffs(const std::vector<SixArtsValueRecord>& buffs); // what their buttons tell while they are held
    void showBuff(int index);                                       // marks the one that the player has; 0 is none

    Callback<void()> selectCallBack; // another art is chosen, or none any more
    Callback<void(int index)> buffCallBack;

private:
    void onItem(SixArtsPropertyItem& item);

    std::map<int, Ref<SixArtsPropertyItem>> items_; // by what they raise
    Ref<SixArtsPropertyItem> selected_;
    std::vector<Ref<Button>> buffs_;
    const Ref<SkinBitmap> mark_;
};
