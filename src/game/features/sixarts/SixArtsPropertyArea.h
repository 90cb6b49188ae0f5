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

// The arts around the vessel, of which the player can choose one, and the three friends of winter.
class SixArtsPropertyArea : public Sprite, public IMouseBlocker {
public:
    SixArtsPropertyArea();

    void updateValues(const std::vector<SixArtsLevelRecord>& arts, int playerLevel);
    const SixArtsPropertyItem* selected() const { return selected_; } // none without a choice
    bool needsHighCost() const; // no art is chosen, and the server may take one that is dear by now

    void updateBuffs(const std::vector<SixArtsValueRecord>& buffs); // for the tips of their buttons
    void showBuff(int index); // marks the friend who goes with the player; 0 is none

    Callback<void()> selectCallBack; // the player has chosen another art, or given his choice up
    Callback<void(int index)> buffCallBack;

private:
    void onItem(SixArtsPropertyItem& item);

    std::map<int, Ref<SixArtsPropertyItem>> items_; // by the property that each art raises
    Ref<SixArtsPropertyItem> selected_;
    std::vector<Ref<Button>> buffs_;
    const Ref<SkinBitmap> mark_;
};
