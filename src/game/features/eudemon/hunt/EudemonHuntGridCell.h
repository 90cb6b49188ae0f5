#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/features/eudemon/EudemonConstants.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;

// One of the 16 cells of the hunt, on the map or on the board with the tokens: the eudemon that lives there, and how
// many tokens of it the player has.
class EudemonHuntGridCell : public Sprite, public IClickable, public ILongPressTip {
public:
    static constexpr int ROW = 4; // cells in a row, and rows

    explicit EudemonHuntGridCell(int index);

    const int index;
    int row() const { return index / ROW; }
    int column() const { return index % ROW; }

    int count() const { return count_; }
    void setCount(int count); // the cell is grey when the count is 0
    void setInColour(bool inColour);
    void setTypeIcon(const std::string& skin); // in the lower right corner

    Callback<void(EudemonHuntGridCell&)> clickCallBack;
    Callback<std::string(EudemonHuntGridCell&)> tipCallBack; // the text of the tip while the cell is held

    void onClick() override { clickCallBack(*this); }
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    const Ref<SkinBitmap> picture_;
    const Ref<SkinBitmap> typeIcon_ = make<SkinBitmap>();
    const Ref<BaseTextField> countText_;
    int count_ = 0;
};
