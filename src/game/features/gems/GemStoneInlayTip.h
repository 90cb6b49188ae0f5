#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/gems/GemInlayData.h"
#include "runtime/display/Sprite.h"

#include <vector>

class BaseTextField;
class ScrollList;
class SkinBitmap;
struct JewelKindRecord;

// Tells about a set of gems: what it gives, and which pieces of a general's equipment still lack one. It stays until
// its button closes it.
class GemStoneInlayTip : public Sprite, public IMouseBlocker {
public:
    GemStoneInlayTip();

    void showLayinTip(const JewelKindRecord& kind, const std::vector<GemInlayData>& pieces); // by EquipPositions

private:
    void layout();

    const Ref<BaseTextField> name_, propLabel_, props_, active_, desc_;
    const Ref<SkinBitmap> lines_[2]; // above and below the list
    const Ref<ScrollList> list_;
};
